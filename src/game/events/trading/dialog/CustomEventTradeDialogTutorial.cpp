#include "game/events/trading/dialog/CustomEventTradeDialogTutorial.h"

#include "engine/controls/ClickArea.h"
#include "engine/input/InputController.h"
#include "game/analytics/AppAnalytics.h"
#include "game/events/trading/CustomEventPlayerSettings.h"
#include "game/tutorials/TutorialMessage.h"
#include "kit/effects/CrossFade.h"
#include "kit/effects/hand/TutorialCursorView.h"
#include "kit/widgets/panels/Cards.h"

CustomEventTradeDialogTutorial& CustomEventTradeDialogTutorial::Build(Node& panel)
{
    Node& root = panel.AddNode("Explanation", Place::WholeScreen());
    auto& tutorial = root.Add<CustomEventTradeDialogTutorial>();
    root.Add<ClickArea>().OnClick.Add(&tutorial, &CustomEventTradeDialogTutorial::TryCloseTutorial);
    AddColorRect(root, Place::Fill(), Colors::Dim);
    tutorial._message =
        TutorialMessage::AddTo(AddCard(root, Place::Center({792, 0}, {0, -110})), "CustomEvent.Dialog.Trade.Tutorial");
    tutorial._cursor = AddTutorialCursor(root, Place::Center({})).GetNode();
    tutorial._cursor->SetLayer(Layer::Dialog, 2);
    root.SetActive(false);
    return tutorial;
}

void CustomEventTradeDialogTutorial::TryShowTutorial(Node& counters, Node& offer)
{
    if (_settings->IsTutorialInTradeDialogShown)
        return;
    _settings->IsTutorialInTradeDialogShown = true;
    _analytics->TrackCustomEventTutorialOpen();
    // A touch while it appears was meant for the market, and this comes only once a season.
    FadeIn(GetNode()).HoldInput(*_input, *this);
    _message->FitHeight();
    // The cursor is below the chest of this offer.
    _cursor->SetPosition(GetNode().WorldToLocal(offer.WorldCenter()) + Vec2{284, -132});
    _highlighted = {counters, offer};
    for (const auto& part : _highlighted)
        part->SetLayer(Layer::Dialog, 1);
}

Tween CustomEventTradeDialogTutorial::TryCloseTutorial()
{
    const auto putBack = [](CustomEventTradeDialogTutorial& self)
    {
        for (const auto& part : std::exchange(self._highlighted, {}))
            part->ClearLayer();
    };
    return FadeOut(GetNode()).OnComplete(this, putBack);
}
