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

// The level that is being played: its words, the letters of the wheel and the saved board. The constructor continues
// the saved board of this kind of level, or chooses a new level if the board has no words left to find. It throws if
// the level cannot be loaded or has no words.
class LevelInfo : public Object
{
public:
    int PackId = 0;
    int LevelInPackId = 0;
    // Counts from 0 for main levels and dives. Always 0 for daily levels.
    int TotalLevelId = 0;
    // Whether completing the level counts as progress.
    bool IsScoringLevel = false;
    // The words to find, in the order of the board.
    std::vector<std::string> Words;
    // The letters of the wheel, shuffled.
    std::u32string Characters;
    // Everything that the player has done in the level. Code that changes it must also save it.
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

    // The very first levels, which explain the game step by step.
    virtual bool IsTutorialLevel() const { return false; }
    virtual bool IsTutorialDialogInfoLevel() const { return false; }
    // Crosswords are played in deep water, where some things look different.
    virtual bool IsCrossword() const { return false; }
    // Whether the current language contains the word. Case-sensitive.
    virtual bool HasWordInDictionary(const std::string& word) const = 0;
    virtual void SaveLevelInfoState() = 0;
    virtual void SetLevelOpened(bool isOpened);
    // Whether the player has been in this level before.
    virtual bool IsReopen() const = 0;

protected:
    LevelInfo(
        ILevelSelectService& selectService, ILevelPostProcessService& postProcessService, const RemoteValues& config,
        Random& random);

    // Must be called at the end of each derived constructor, because it uses the virtual functions.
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
