#include "game/events/contest/dialog/FakeContestDialogTutorialView.h"

#include "engine/controls/ClickArea.h"
#include "engine/input/InputController.h"
#include "game/analytics/AppAnalytics.h"
#include "game/events/contest/dialog/FakeContestMemberView.h"
#include "game/tutorials/TutorialMessage.h"
#include "kit/effects/CrossFade.h"
#include "kit/effects/hand/TutorialCursorView.h"
#include "kit/sound/SoundManager.h"
#include "kit/widgets/panels/Cards.h"
#include "kit/widgets/panels/PanePrizeItemView.h"

namespace
{
constexpr float PrizeItemWidth = 144;
constexpr float PrizeBubbleMargin = 24;
}

FakeContestDialogTutorialView& FakeContestDialogTutorialView::Build(Node& panel, Node& prizeImage)
{
    Node& root = panel.AddNode("Explanation");
    root.SetLayer(Layer::Dialog, 1);
    auto& view = root.Add<FakeContestDialogTutorialView>();
    Node& dim = AddColorRect(root, Place::WholeScreen(), Colors::Dim).GetNode();
    dim.Add<ClickArea>().OnClick.Add(&view, &FakeContestDialogTutorialView::Close);

    view._prizeImage = prizeImage;
    view._prizeBubble = AddCard(root, Place::TopRight({0, 184}, 40, 256)).GetNode();
    AddImage(*view._prizeBubble, Place::BottomRight({64, 40}, 96, -32), "panels/pointer");
    view._tutorialText =
        TutorialMessage::AddTo(AddCard(root, Place::Center({792, 0})), "Event.Regatta.Tutorial.Dialog");
    view._cursor = AddTutorialCursor(root, Place::Center({})).GetNode();
    view._cursor->SetLayer(Layer::Dialog, 3);
    root.SetActive(false);
    return view;
}

void FakeContestDialogTutorialView::OnSetup(
    const FakeContestMemberView& player, const OrderedMap<ContainerItemType, int>& prize)
{
    PutBack();
    _analytics->TrackEventRegataScreenTutorialOpen();
    // A touch while it appears was meant for the dialog.
    FadeIn(GetNode()).HoldInput(*_input, *this);

    // These parts are only drawn above the dim. They stay where they are, so the boat keeps sailing in its lane.
    _highlighted = {player.BoatRectTransform(), player.AvatarRectTransform(), _prizeImage};
    for (const auto& part : _highlighted)
        part->SetLayer(Layer::Dialog, 2);
    ShowPrize(prize);
    PointAt(player.AvatarRectTransform());
    _sounds->PlaySound(AudioName::ButtonBack);
}

void FakeContestDialogTutorialView::ShowPrize(const OrderedMap<ContainerItemType, int>& prize)
{
    float x = PrizeBubbleMargin;
    for (const auto& [kind, amount] : prize)
    {
        auto& item = _pool->GetFromPool<PanePrizeItemView>(*_prizeBubble);
        item.GetNode().SetPlace(Place::Left(PanePrizeItemView::Size, x + 8, 4));
        item.Setup(kind, amount);
        x += PrizeItemWidth;
    }
    _prizeBubble->SetSize({std::max(x + PrizeBubbleMargin, 200.f), _prizeBubble->Size().Y});
    _prizeBubble->SetActive(!prize.IsEmpty());
}

// Puts the message below the avatar in an upper lane and above it in a lower one.
void FakeContestDialogTutorialView::PointAt(const Node& avatar)
{
    const Vec2 middle = GetNode().WorldToLocal(avatar.WorldCenter());
    _cursor->SetPosition(middle + Vec2{12, -132});
    _tutorialText->FitHeight();
    Node& message = _tutorialText->GetNode();
    const float half = message.Size().Y / 2;
    message.SetPosition({0, middle.Y > -350 ? middle.Y - 204 - half : middle.Y + 96 + half});
}

Tween FakeContestDialogTutorialView::Close()
{
    return FadeOut(GetNode()).OnComplete(this, &FakeContestDialogTutorialView::PutBack);
}

void FakeContestDialogTutorialView::PutBack()
{
    for (PanePrizeItemView* item : _prizeBubble->FindAllInSubtree<PanePrizeItemView>())
        _pool->ReturnToPool(*item);
    for (const auto& part : std::exchange(_highlighted, {}))
        part->ClearLayer();
}
