#include "game/events/EventInvitationView.h"

#include "engine/controls/Button.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/Shapes.h"

EventInvitationView& EventInvitationView::AddTo(Node& panel, std::string scene, Phrase text, const Steps& steps)
{
    auto& view = panel.Add<EventInvitationView>();
    view._scene = AddImage(panel, Place::Box(40, 192, 856, 400), std::move(scene));
    view._text = AddParagraph(panel, Place::Box(72, 612, 792, 160), std::move(text));
    for (size_t i = 0; i < steps.size(); ++i)
    {
        const float left = 148 + 240 * float(i);
        Node& tile = AddImage(panel, Place::Box(left, 792, 160, 160), "panels/plain", Colors::TileEvent).GetNode();
        view._steps[i] = AddImage(tile, Place::Center({112, 112}), steps[i]);
        view._steps[i]->SetKeepsProportions(true);
        if (i > 0)
            AddImage(panel, Place::Box(left - 64, 848, 48, 48), "glyphs/forward", Colors::InkSoft);
    }
    view._startButton = AddButton(panel, Place::Top({600, 152}, 1000), Coral, "Event.Join", {.Name = "StartButton"});
    view._skipButton = AddButton(panel, Place::Top({320, 88}, 1184), Paper, "Event.NotNow", {.Name = "SkipButton"});
    return view;
}

void EventInvitationView::SetSkipVisible(bool isVisible)
{
    _skipButton->GetNode().SetActive(isVisible);
    GetNode().SetSize({GetNode().Size().X, isVisible ? Height : 1216});
}
