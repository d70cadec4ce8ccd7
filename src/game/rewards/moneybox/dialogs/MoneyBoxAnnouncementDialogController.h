#pragma once

#include "kit/dialogs/BaseDialogController.h"

class Label;
class MoneyBoxController;
class MoneyBoxPigView;

// Introduces the money box when the player has unlocked it.
class MoneyBoxAnnouncementDialogController : public BaseDialogController
{
public:
    static MoneyBoxAnnouncementDialogController& Build(Node& parent);

    void OnSetup() override;

private:
    Service<const MoneyBoxController> _controller;
    Ref<MoneyBoxPigView> _pigView;
    Ref<Label> _announcementText;
};
