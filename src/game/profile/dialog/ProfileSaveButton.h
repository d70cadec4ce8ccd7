#pragma once

#include "game/profile/dialog/IProfileViewElement.h"
#include "kit/widgets/forms/CommandButton.h"

class DialogsManager;
class InternetConnectionInfoService;

// Offers the cloud save, or says that the player is offline.
class SaveProgressCommand : public ICommand
{
public:
    SaveProgressCommand(DialogsManager& dialogs, const InternetConnectionInfoService& connection)
        : _dialogsManager(dialogs),
          _connection(connection)
    {
    }

    void Execute(const std::any&) override;

private:
    DialogsManager& _dialogsManager;
    const InternetConnectionInfoService& _connection;
};

// Only a profile that an old save has marked as anonymous shows it.
class ProfileSaveButton : public Component, public IProfileViewElement
{
public:
    static ProfileSaveButton& Build(Node& parent, const Place& place);
    void Construct(DialogsManager& dialogs, const InternetConnectionInfoService& connection);

    void OnSetup(const UserProfile& userProfile) override;
    void OnReset() override { _saveButton->OnReset(); }

private:
    std::shared_ptr<SaveProgressCommand> _command;
    Ref<CommandButton> _saveButton;
};
