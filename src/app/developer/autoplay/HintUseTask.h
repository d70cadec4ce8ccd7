#pragma once

#include "app/developer/autoplay/AutoCompleteTask.h"

class DisableInteractionTask;
class GameLevelController;
class HintButtonView;
class HintController;
class IHintStrategy;
class InventoryController;
class LevelEvents;
class PlayerSettings;
class Random;
class UserChooseHint;
class WordsListController;

// Presses one of the chosen helpers now and then, if the player can pay for it.
class HintUseTask : public AutoCompleteTask
{
public:
    HintUseTask(
        const MainGameAutoCompleteConfig& config, GameLevelController& levels, LevelEvents& events,
        HintController& hints, WordsListController& words, InventoryController& inventory, PlayerSettings& player,
        Random& random, DisableInteractionTask& interaction);

    Task<> Execute(CancelToken token) override;

private:
    using Buttons = std::vector<Ref<HintButtonView>>;

    void OnLevelStart();
    void OnLevelComplete() { _levelCancellation.Cancel(); }
    Task<> StartUseHints(CancelToken token);
    Task<> UseHint(Buttons buttons, CancelToken token);
    // Returns the helper's strategy if the helper was pressed, otherwise null.
    IHintStrategy* TryUseHint(HintButtonView& button);
    void OnUserChooseHintUse(UserChooseHint& strategy);

    const HintUseTaskSettings& _settings;
    GameLevelController& _levels;
    LevelEvents& _events;
    HintController& _hints;
    WordsListController& _words;
    InventoryController& _inventory;
    PlayerSettings& _player;
    Random& _random;
    DisableInteractionTask& _interaction;
    CancelToken _token;
    CancelSource _levelCancellation;
};
