#include "game/events/contest/dialog/FakeContestMemberView.h"

#include "game/events/contest/FakeContestEventController.h"
#include "game/screens/scenery/AmbientMotion.h"
#include "kit/texts/UntrustedText.h"
#include "kit/widgets/panels/Chips.h"

namespace
{
constexpr float LaneStart = 160;
constexpr float LaneLength = 552;
constexpr float LaneEndMargin = 96;
const Place BoatAtStart = Place::Box(LaneStart, 58, 96, 106);
}

FakeContestMemberView& FakeContestMemberView::Build(Node& parent, const Place& place)
{
    Node& lane = parent.AddNode("Member", place);
    auto& view = lane.Add<FakeContestMemberView>();
    view._frameImage = AddImage(lane, Place::Fill(), "");
    view._nameText =
        AddLabel(lane, Place::Box(LaneStart, 12, 600, 48), Style::CardTitle, "", Colors::Ink, AlignX::Left);
    view._nameText->GetNode().SetName("Name");

    view._boat = lane.AddNode("Boat", BoatAtStart);
    view._boatImage = AddImage(*view._boat, Place::Fill(), "");
    // Each lane has its own rhythm; otherwise all boats would rock in unison.
    const float rockSeconds = 2.4f + 0.2f * float(lane.Index() * 3 % 5);
    lane.Add<AmbientMotion>().AddSway(view._boatImage->GetNode(), {0, 4}, rockSeconds);

    Node& avatar = AddImage(lane, Place::Box(24, 16, 112, 112), "panels/avatar-frame").GetNode();
    view._avatar = avatar;
    view._avatarImage = AddImage(avatar, Place::Center({99, 99}), "");
    view._scoreText = AddChip(avatar, Place::Center({}, {0, -58}), ChipKind::White, "0");
    view._scoreText->GetNode().SetName("Score");
    view._firstPlaceImage = AddImage(avatar, Place::TopRight({56, 56}, -18, -10), "items/medal-1").GetNode();
    return view;
}

void FakeContestMemberView::OnSetup(
    const RegattaMemberConfig& memberConfig, const RegattaAvatarConfig& avatarConfig, const FakeContestMemberData& data,
    bool isFirst)
{
    _frameImage->SetPicture(memberConfig.FrameSprite);
    _avatarImage->SetPicture(avatarConfig.Sprite);
    _avatarImage->GetNode().SetScale({avatarConfig.NeedFlip ? -1.f : 1.f, 1});
    SetUntrustedName(*_nameText, data.ViewName());
    _nameText->SetOutline(5, memberConfig.NameColor);
    _boatImage->SetPicture(memberConfig.BoatSprite);
    _scoreText->SetText(std::to_string(data.Score));
    _firstPlaceImage->SetActive(isFirst);
}

FakeContestMemberController& FakeContestMemberController::Build(Node& parent, const Place& place)
{
    return FakeContestMemberView::Build(parent, place).GetNode().Add<FakeContestMemberController>();
}

void FakeContestMemberController::OnSetup(
    const RegattaMemberConfig& memberConfig, const RegattaAvatarConfig& avatarConfig, const FakeContestMemberData& data,
    float progressNormalized, bool isFirst)
{
    View().OnSetup(memberConfig, avatarConfig, data, isFirst);
    SetBoatProgress(progressNormalized);
}

void FakeContestMemberController::SetBoatProgress(float progress)
{
    _boatDistance = (LaneLength - (_contest->IsExpired() ? 0 : LaneEndMargin)) * std::clamp(progress, 0.f, 1.f);
    if (_isSailing)
        SetSail();
}

void FakeContestMemberController::ReturnToStart()
{
    _isSailing = false;
    _movement.Kill();
    View().BoatRectTransform().SetPlace(BoatAtStart);
}

void FakeContestMemberController::SetSail()
{
    _isSailing = true;
    _movement.Kill();
    _movement = Tween::Move(View().BoatRectTransform(), BoatAtStart.Position + Vec2{_boatDistance, 0}, 0.6f)
                    .SetEase(Ease::OutCubic);
}
