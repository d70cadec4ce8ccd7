#pragma once

#include "kit/dialogs/BaseDialogController.h"

class AppAnalytics;
class CustomEventEventController;
class EventInvitationView;
class ICustomEventViewProvider;
class Image;
class Label;

// Invites the player to the season's trading. Closing the dialog in any way other than "Join in" means "Not now".
class CustomEventStartDialogController : public BaseDialogController
{
public:
    static CustomEventStartDialogController& Build(Node& parent);
    void Construct();

private:
    static constexpr const char* StartEventButtonSource = "start";
    static constexpr const char* SkipEventButtonSource = "skip";

    void ShowDialog(Callback<> onShowComplete) override;
    void CloseDialogByManager(Callback<> onCloseComplete) override;
    void UpdateView();
    void StartEvent();
    void SkipEvent();

    Service<CustomEventEventController> _trading;
    Service<ICustomEventViewProvider> _viewProvider;
    Service<AppAnalytics> _analytics;
    Ref<EventInvitationView> _view;
    Ref<Label> _title;
    Ref<Image> _chestCircleImage;
};
