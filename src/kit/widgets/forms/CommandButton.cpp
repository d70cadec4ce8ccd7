#include "kit/widgets/forms/CommandButton.h"

void CommandButton::Setup(std::shared_ptr<ICommand> command, std::any parameter)
{
    OnReset();
    _button = Find<Button>();
    _command = std::move(command);
    _parameter = std::move(parameter);
    _command->CanExecuteChanged.Add(this, &CommandButton::CommandOnCanExecuteChanged);
    _button->OnClick.Add(this, &CommandButton::ExecuteCommand);
    UpdateInteractable();
}

void CommandButton::OnReset()
{
    if (!_command)
        return;
    _button->OnClick.RemoveAll(this);
    _command->CanExecuteChanged.RemoveAll(this);
    _command.reset();
    _parameter.reset();
}

void CommandButton::UpdateInteractable()
{
    if (_command)
        _button->SetInteractable(_command->CanExecute(_parameter));
}

void CommandButton::ExecuteCommand()
{
    // Copies: the command may reset this very button.
    if (const auto command = _command)
        command->Execute(std::any(_parameter));
}

void CommandButtons::Setup(const std::shared_ptr<ICommand>& command, const std::any& parameter)
{
    for (const auto& button : _buttons)
        button->Setup(command, parameter);
}

void CommandButtons::OnReset()
{
    for (const auto& button : _buttons)
        button->OnReset();
}
