#pragma once

#include "engine/nodes/Component.h"
#include "game/rewards/calendar/CalendarRewardRemoteConfig.h"

class Button;
class ElementItemsRow;
class Label;
class RewardVideoButton;

// Offers to multiply the day's gift for watching a video.
class CalendarRewardConfirmationView : public Component
{
public:
    static CalendarRewardConfirmationView& Build(Node& parent, const Place& place);

    RewardVideoButton& VideoButton() const { return *_videoButton; }
    Button& ContinueButton() const { return *_continueButton; }

    void OnSetup(const CalendarDayRewardConfig& reward, int multiplier);

private:
    Ref<Label> _infoText;
    Ref<ElementItemsRow> _baseItems;
    Ref<ElementItemsRow> _bonusItems;
    Ref<RewardVideoButton> _videoButton;
    Ref<Button> _continueButton;
};
