#pragma once

#include "game/levels/CrosswordModel.h"
#include "game/levels/LevelInfo.h"

#include <map>

class CrosswordLevelsDatabase;
class DepthSecretsPlayerSettings;

// A letter on the board: the place of its word in the level, and its place in the word.
struct BoardIndex
{
    int Word = 0;
    int Letter = 0;

    auto operator<=>(const BoardIndex&) const = default;
};

// A crossword of the dive.
class DepthSecretsLevelInfo : public LevelInfo
{
public:
    DepthSecretsLevelInfo(
        int totalLevelId, ILevelSelectService& selectService, ILevelPostProcessService& postProcessService,
        CrosswordLevelsDatabase& database, const RemoteValues& config, Random& random,
        DepthSecretsPlayerSettings& settings);

    CrosswordModel Crossword;
    // The words that cross no other one.
    std::vector<std::string> SeparateWords;
    // Where two words cross, the vertical one draws the letter: this leads from the hidden letter to the shown one.
    std::map<BoardIndex, BoardIndex> HiddenToShownCharacters;

    bool IsCrossword() const override { return true; }
    bool HasWordInDictionary(const std::string& word) const override;
    void SaveLevelInfoState() override;
    void SetLevelOpened(bool isOpened) override;
    bool IsReopen() const override;

protected:
    std::vector<std::string> LoadWords(const std::string& levelId, std::string& packId) override;
    std::optional<LevelInfoState> TryLoadLevelInfoState() override;

private:
    void FindSeparateWords();
    // From now on, words that cross share the record of the letter.
    void JoinCrossings();

    CrosswordLevelsDatabase& _database;
    DepthSecretsPlayerSettings& _settings;
};
