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
    using Super = BaseDialogController;

    static AquariumMetaInfoDialogController& Build(Node& parent);
    void Construct(const AquariumSettings& settings, AppAnalytics& analytics);

    // Its button, which also closes it. The listeners are those of one opening.
    Event<> OnConfirm;

    void SetupDialog(AquariumInfoDialogType type);

    void OnReset() override { OnConfirm.Clear(); }

private:
    void OnConfirmClick();

    const AquariumSettings* _settings = nullptr;
    AppAnalytics* _analytics = nullptr;
    Ref<Label> _messageText;
    Ref<Counter> _oldPlayerBonus;
    Ref<Button> _confirmButton;
};
