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
    explicit HintUseTask(const MainGameAutoCompleteConfig& config)
        : AutoCompleteTask(config.HintUseTaskSettings),
          _settings(config.HintUseTaskSettings)
    {
    }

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
    Service<GameLevelController> _levels;
    Service<LevelEvents> _events;
    Service<HintController> _hints;
    Service<WordsListController> _words;
    Service<InventoryController> _inventory;
    Service<PlayerSettings> _player;
    Service<Random> _random;
    Service<DisableInteractionTask> _interaction;
    CancelToken _token;
    CancelSource _levelCancellation;
};
