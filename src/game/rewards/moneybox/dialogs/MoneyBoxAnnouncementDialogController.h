#pragma once

#include "kit/dialogs/BaseDialogController.h"

class Label;
class MoneyBoxController;
class MoneyBoxPigView;

// Introduces the money box when it opens.
class MoneyBoxAnnouncementDialogController : public BaseDialogController
{
public:
    using Super = BaseDialogController;

    static MoneyBoxAnnouncementDialogController& Build(Node& parent);
    void Construct(const MoneyBoxController& controller) { _controller = &controller; }

    void OnSetup() override;

private:
    const MoneyBoxController* _controller = nullptr;
    Ref<MoneyBoxPigView> _pigView;
    Ref<Label> _announcementText;
};
