#pragma once

#include "base/events/Event.h"
#include "game/aquarium/AquariumInfoDialogType.h"
#include "kit/dialogs/BaseDialogController.h"

class AppAnalytics;
class AquariumSettings;
class Button;
class Counter;
class Label;

// Tells what shells are for, that there are too few, or that a player of old gets some.
class AquariumMetaInfoDialogController : public BaseDialogController
{
public:
    static AquariumMetaInfoDialogController& Build(Node& parent);

    // Its button, which also closes it. The listeners are those of one opening.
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
