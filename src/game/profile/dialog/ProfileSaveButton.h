#pragma once

#include "engine/nodes/Component.h"
#include "game/profile/dialog/IProfileViewElement.h"

class DialogsManager;
class InternetConnectionInfoService;

// Offers the cloud save, or says that the player is offline. Only visible if an old save has marked the profile as
// anonymous.
class ProfileSaveButton : public Component, public IProfileViewElement
{
public:
    static ProfileSaveButton& Build(Node& parent, const Place& place);

    void OnSetup(const UserProfile& userProfile) override { GetNode().SetActive(userProfile.IsAnonymous); }
    void OnReset() override {}

private:
    void SaveProgress();

    Service<DialogsManager> _dialogsManager;
    Service<const InternetConnectionInfoService> _connection;
};
