#pragma once

#include "game/levels/CrosswordModel.h"
#include "game/levels/LevelInfo.h"

#include <map>

class CrosswordLevelsDatabase;
class DepthSecretsPlayerSettings;

// The position of a letter: the index of its word in the level, and its index in the word.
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
    // The words that do not cross any other word.
    std::vector<std::string> SeparateWords;
    // Where two words cross, only the vertical word shows the letter. Maps each hidden letter to the one that is shown.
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
    // Makes crossing words share the record of their common letter.
    void JoinCrossings();

    CrosswordLevelsDatabase& _database;
    DepthSecretsPlayerSettings& _settings;
};
