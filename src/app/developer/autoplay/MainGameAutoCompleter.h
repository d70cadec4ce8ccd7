#pragma once

#include "app/developer/autoplay/AutoCompleteRunner.h"
#include "engine/controls/Button.h"

class IAutoCompleter
{
public:
    virtual ~IAutoCompleter() = default;
    virtual bool IsActive() const = 0;
    // Starts or stops the robot; nothing while it is switched off in the panel.
    virtual void SwitchState() = 0;
};

// The colour of the button tells whether the robot plays.
class MainGameAutoCompleterView : public Component
{
public:
    void UpdateView(bool isActive);
};

// The button "Auto" of main levels.
class MainGameAutoCompleter : public Component, public IAutoCompleter
{
public:
    static MainGameAutoCompleter& Build(Node& parent);
    void Construct(std::vector<IAutoCompleteTask*> tasks);

    bool IsActive() const override { return _isActive; }
    void SwitchState() override;

    void OnEnable() override;

private:
    Ref<MainGameAutoCompleterView> _view;
    Ref<Node> _panel;
    Service<AutoCompleteState> _state;
    Service<AutoCompleteRunner> _runner;
    std::vector<IAutoCompleteTask*> _tasks;
    bool _isActive = false;
};
