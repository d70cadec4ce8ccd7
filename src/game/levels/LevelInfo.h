#pragma once

#include "base/objects/Object.h"
#include "game/levels/LevelInfoState.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

class ILevelPostProcessService;
class ILevelSelectService;
class Random;
class RemoteValues;

// The level that is being played: its words, the letters of the wheel and the board that is saved.
// Making one continues the saved board of its kind, or chooses a new level when there is nothing left to find on it.
// A level that cannot be loaded, or that has no words, is an error of the constructor.
class LevelInfo : public Object
{
public:
    int PackId = 0;
    int LevelInPackId = 0;
    // Main levels and dives count from 0; daily levels are all 0.
    int TotalLevelId = 0;
    // Whether completing the level counts as progress.
    bool IsScoringLevel = false;
    // The words to find, in the order of the board.
    std::vector<std::string> Words;
    // The letters of the wheel, shuffled.
    std::u32string Characters;
    // The one place for everything that the player has done in the level. Whoever changes it saves it.
    LevelInfoState State;

    std::vector<std::shared_ptr<WordInfo>>& WordInfos() { return State.Words; }
    const std::vector<std::shared_ptr<WordInfo>>& WordInfos() const { return State.Words; }
    ExtraLevelData& ExtraData() { return State.ExtraData; }
    const ExtraLevelData& ExtraData() const { return State.ExtraData; }

    const std::string& LevelId() const { return State.ExtraData.LevelId; }
    bool HasLevelIdField() const { return !LevelId().empty(); }
    // The extra words, then the guessed words of the level.
    std::vector<std::string> AlreadyFoundWords() const;
    int BonusWordsFound() const { return int(State.ExtraWords.size()); }

    void AddExtraWord(const std::string& word);
    bool IsExtraWord(std::string_view word) const;

    // The first levels of all are explained step by step.
    virtual bool IsTutorialLevel() const { return false; }
    virtual bool IsTutorialDialogInfoLevel() const { return false; }
    // Crosswords lie in deep water, where everything looks a little different.
    virtual bool IsCrossword() const { return false; }
    // Whether the language has the word; upper and lower case differ.
    virtual bool HasWordInDictionary(const std::string& word) const = 0;
    virtual void SaveLevelInfoState() = 0;
    virtual void SetLevelOpened(bool isOpened);
    // Whether the player has been in this level before.
    virtual bool IsReopen() const = 0;

protected:
    LevelInfo(
        ILevelSelectService& selectService, ILevelPostProcessService& postProcessService, const RemoteValues& config,
        Random& random);

    // Each kind calls it at the end of its constructor, when its own answers are ready.
    void SetupWords();

    // The words of a level, and in packId the version of the data they come from.
    virtual std::vector<std::string> LoadWords(const std::string& levelId, std::string& packId) = 0;
    virtual std::optional<LevelInfoState> TryLoadLevelInfoState() = 0;

private:
    void LoadLevelInfo();

    ILevelSelectService& _selectService;
    ILevelPostProcessService& _postProcessService;
    const RemoteValues& _config;
    Random& _random;
};
