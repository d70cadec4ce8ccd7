#pragma once

#include "app/developer/autoplay/AutoCompleteTask.h"

class BoardCharacterController;
class CombineCharacterController;
class DisableInteractionTask;
class GameLevelController;
class LevelEvents;
class LevelInfo;

// Selects the letters of every word on the wheel, which judges the words like the player's.
class SelectWordsTask : public AutoCompleteTask
{
public:
    SelectWordsTask(const MainGameAutoCompleteConfig& config, CombineCharacterController& wheel);

    Task<> Execute(CancelToken token) override;

private:
    void OnLevelStart(LevelInfo* levelInfo);
    // Goes once through the words that are still to be found.
    Task<> SelectWords(Ref<LevelInfo> levelInfo, CancelToken token);
    Task<> SelectWord(Ref<LevelInfo> levelInfo, std::string word, CancelToken token);
    Task<> SelectLetters(Ref<LevelInfo> levelInfo, std::string word, CancelToken token);
    // Null when the wheel has no such letter left.
    BoardCharacterController* TryFindCharacterController(char32_t character) const;
    bool IsBeingPlayed(const Ref<LevelInfo>& levelInfo) const;
    void ReleaseWheel();

    const SelectWordsMainGameTaskSettings& _settings;
    Service<GameLevelController> _levels;
    Service<LevelEvents> _events;
    Ref<CombineCharacterController> _wheel;
    Service<DisableInteractionTask> _interaction;
    CancelToken _token;
};
