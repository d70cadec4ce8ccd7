#pragma once

#include "app/developer/autoplay/AutoCompleteTask.h"

class GameLevelController;
class IAutoCompleter;
class InputController;

// Any touch stops the robot. It has begun under the lock, so it presses nothing.
class StopByClickTask : public AutoCompleteTask
{
public:
    StopByClickTask(const MainGameAutoCompleteConfig& config, IAutoCompleter& completer, InputController& input)
        : AutoCompleteTask(config.StopByClickTaskSettings),
          _settings(config.StopByClickTaskSettings),
          _completer(completer),
          _input(input)
    {
    }

    Task<> Execute(CancelToken token) override;

private:
    void OnClick();

    const StopByClickTaskSettings& _settings;
    IAutoCompleter& _completer;
    InputController& _input;
    bool _isActive = false;
};

// The robot stops when the game screen goes.
class StopByExitTask : public AutoCompleteTask
{
public:
    StopByExitTask(const MainGameAutoCompleteConfig& config, GameLevelController& levels, IAutoCompleter& completer);

    Task<> Execute(CancelToken token) override;

private:
    bool CheckMainGame() const;

    Ref<GameLevelController> _levels;
    IAutoCompleter& _completer;
};
