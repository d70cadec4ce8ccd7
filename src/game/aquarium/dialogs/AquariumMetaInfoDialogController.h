#pragma once

#include "base/events/Event.h"
#include "game/aquarium/AquariumInfoDialogType.h"
#include "kit/dialogs/BaseDialogController.h"

class AppAnalytics;
class AquariumSettings;
class Button;
class Counter;
class Label;

// Explains what shells are for, that the player has too few, or that a long-time player gets some.
class AquariumMetaInfoDialogController : public BaseDialogController
{
public:
    static AquariumMetaInfoDialogController& Build(Node& parent);

    // Raised by the dialog's button, which also closes the dialog. Listeners are removed when it has closed.
    Event<> OnConfirm;

    void SetupDialog(AquariumInfoDialogType type);

    void OnReset() override { OnConfirm.Clear(); }

private:
    void OnConfirmClick();

    Service<const AquariumSettings> _settings;
    Service<AppAnalytics> _analytics;
    Ref<Label> _messageText;
    Ref<Counter> _oldPlayerBonus;
    Ref<Button> _confirmButton;
};
