#pragma once

#include "engine/controls/Button.h"

#include <any>
#include <memory>
#include <vector>

// What a button of a form does. The parameter is whatever the form has given to the button, or nothing.
class ICommand
{
public:
    virtual ~ICommand() = default;

    // Spares the wait for the next frame, in which buttons ask again anyway.
    Event<> CanExecuteChanged;

    virtual bool CanExecute(const std::any& /*parameter*/) const { return true; }
    virtual void Execute(const std::any& parameter) = 0;
};

// Lets the button of its node run a command, and switches it off while the command cannot run.
//
//     auto& more = button.GetNode().Add<CommandButton>();
//     more.Setup(std::make_shared<StepCommand>(*this), 10);
class CommandButton : public Component
{
public:
    void Setup(std::shared_ptr<ICommand> command, std::any parameter = {});
    // A tap does nothing any more.
    void OnReset();

    void OnUpdate(float) override { UpdateInteractable(); }

private:
    void UpdateInteractable();
    void CommandOnCanExecuteChanged() { UpdateInteractable(); }
    void ExecuteCommand();

    Ref<Button> _button;
    std::shared_ptr<ICommand> _command;
    std::any _parameter;
};

// Several buttons that act as one, such as a portrait and the pencil on it.
class CommandButtons
{
public:
    void Add(Button& button) { _buttons.emplace_back(button.GetNode().Add<CommandButton>()); }

    void Setup(const std::shared_ptr<ICommand>& command, const std::any& parameter = {});
    void OnReset();

private:
    std::vector<Ref<CommandButton>> _buttons;
};
