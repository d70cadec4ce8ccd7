#pragma once

#include "app/developer/autoplay/AutoCompleteTask.h"

class GameLevelController;
class IAutoCompleter;
class InputController;

// Stops the robot at any touch. The input is locked when the touch begins, so it presses nothing.
class StopByClickTask : public AutoCompleteTask
{
public:
    explicit StopByClickTask(const MainGameAutoCompleteConfig& config)
        : AutoCompleteTask(config.StopByClickTaskSettings),
          _settings(config.StopByClickTaskSettings)
    {
    }

    Task<> Execute(CancelToken token) override;

private:
    void OnClick();

    const StopByClickTaskSettings& _settings;
    Service<IAutoCompleter> _completer;
    Service<InputController> _input;
    bool _isActive = false;
};

// Stops the robot when the game screen closes.
class StopByExitTask : public AutoCompleteTask
{
public:
    StopByExitTask(const MainGameAutoCompleteConfig& config, GameLevelController& levels);

    Task<> Execute(CancelToken token) override;

private:
    bool CheckMainGame() const;

    Ref<GameLevelController> _levels;
    Service<IAutoCompleter> _completer;
};
