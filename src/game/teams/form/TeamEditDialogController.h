#pragma once

#include "base/tasks/Task.h"
#include "kit/dialogs/BaseDialogController.h"

class AppAnalytics;
class FirestoreTeamsController;
class TeamEditComponent;
class TeamNotices;

// Lets the leader edit the team. Without a connection the dialog stays open, and the changes are not lost.
class TeamEditDialogController : public BaseDialogController
{
public:
    using Super = BaseDialogController;
    static TeamEditDialogController& Build(Node& parent);

    void OnSetup() override;
    void OnReset() override;

private:
    Task<> OnSubmitButton();

    Service<FirestoreTeamsController> _teams;
    Service<TeamNotices> _notices;
    Service<AppAnalytics> _analytics;
    Ref<TeamEditComponent> _form;
    bool _isSubmitting = false;
};
