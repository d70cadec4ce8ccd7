#pragma once

#include "game/events/trading/CustomEventConfig.h"
#include "kit/dialogs/BaseDialogController.h"

class AppAnalytics;
class CustomEventEventController;
class CustomEventTradeDialogTutorial;
class CustomEventTradeOfferPanelController;
class EventMachineController;
class ICustomEventViewProvider;
class Image;
class Label;

// The season's stall with the player's items and the offers. After the event's end, it shows the closed market.
class CustomEventTradeDialogController : public BaseDialogController
{
public:
    static CustomEventTradeDialogController& Build(Node& parent);
    void Construct(EventMachineController& machine);

    bool IsCancelable() const override;
    void OnReset() override;

private:
    struct Counter
    {
        Ref<Image> Icon;
        Ref<Label> Count;
    };

    void ShowDialog(Callback<> onShowComplete) override;
    void OnDialogAnimationComplete() override;
    std::optional<AudioName> GetShowDialogAudioName() const override;
    void OnEventChanged();
    // Shows the market as open or closed, depending on whether the event is still active.
    void Open();
    void UpdateView();

    Service<CustomEventEventController> _trading;
    Service<ICustomEventViewProvider> _viewProvider;
    Service<AppAnalytics> _analytics;
    Ref<Label> _headerText;
    Ref<Image> _art;
    Ref<Node> _expiredTextsObject;
    Ref<Label> _expiredText;
    Ref<Node> _inventoryPanel;
    std::array<Counter, CustomEventTiers.size()> _counters;
    Ref<CustomEventTradeOfferPanelController> _offerPanel;
    Ref<CustomEventTradeDialogTutorial> _tutorial;
    bool _isExpired = false;
};
