#include "game/cove/packs/GameProgressArcView.h"

#include "base/text/Format.h"
#include "engine/drawing/shapes/ArcView.h"
#include "engine/input/TouchArea.h"
#include "engine/nodes/Scene.h"
#include "game/cove/packs/PackLogoArcView.h"
#include "game/profile/avatars/AvatarsService.h"
#include "game/profile/AvatarView.h"
#include "game/profile/UserProfileProvider.h"
#include "kit/player/PlayerSettings.h"
#include "kit/texts/LocalizationUtils.h"
#include "kit/widgets/panels/Chips.h"

#include <algorithm>
#include <numbers>
#include <utility>

namespace
{
constexpr float Radius = 740;
// How far the centre of the arc lies below the bottom of the screen.
constexpr float Depth = 20;
constexpr float SegmentAngle = 24;
constexpr float Top = 90;
// The arc turns from where the first pack starts at the top to where the last one ends at this angle.
constexpr float LastEnd = 120;
// The angle between the player's portrait and a pack that touches it.
constexpr float MinDistance = 7.4f;
// Packs nearer than this touch the portrait: only a sliver of the path would show between them.
constexpr float RoomForPath = 9.5f;

Vec2 PlaceAt(float angle)
{
    const float radians = angle * std::numbers::pi_v<float> / 180;
    return {-Radius * std::cos(radians), Radius * std::sin(radians)};
}

float AngleOf(Vec2 place)
{
    return std::atan2(place.Y, -place.X) * 180 / std::numbers::pi_v<float>;
}

ArcView& AddArc(Node& parent, const char* name, float width)
{
    return parent.AddNode(name, Place::Center({})).Add<ArcView>(Radius, width);
}
}

GameProgressArcView& GameProgressArcView::Build(Node& parent, Node& hill)
{
    const Place place{.AnchorMin = {0.5f, 0}, .AnchorMax = {0.5f, 0}, .Position = {0, -Depth}};
    Node& node = parent.AddNode("PackPath", place);
    auto& view = node.Add<GameProgressArcView>();
    Node& picture = hill.AddNode("PackPathPicture", place);
    view._picture = picture;
    view._edge = AddArc(picture, "Edge", 40);
    view._band = AddArc(picture, "Ground", 32);
    view._path = AddArc(picture, "Way", 20);
    view._avatar = AvatarView::Build(node, Place::Center({120, 120}));
    view._infinityLevels = AddChip(view._avatar->GetNode(), Place::Center({}, {0, -70}), ChipKind::White, "");
    // The finger turns the arc on the path only; everywhere else it moves the page.
    for (float angle = 10; angle <= 170; angle += 10)
        node.AddNode("Touch", Place::Center({140, 140}, PlaceAt(angle))).Add<TouchArea>();
    return view;
}

void GameProgressArcView::Construct(IAvatarsService& avatars)
{
    avatars.AvatarChanged.Add(this, &GameProgressArcView::OnAvatarChanged);
}

void GameProgressArcView::OnNavBarStart()
{
    for (const PackConfig& pack : _packs->Packs)
    {
        PackLogoArcView& logo = PackLogoArcView::Build(*_picture, pack.IconSprite);
        GetNode().GetScene().Create(logo.GetNode());
        _packLogoViews.push_back(logo);
    }
}

void GameProgressArcView::OnNavBarActivate()
{
    UpdatePlayerProgress();
    UpdatePackLogoViews();
    _avatar->UpdateView(_profile->GetUserProfile().Avatar);
    UpdateArcView();
}

void GameProgressArcView::UpdatePlayerProgress()
{
    _angleOffset = GetPlayerProgressAngle() - Top;
}

void GameProgressArcView::UpdatePackLogoViews()
{
    for (size_t i = 0; i < _packLogoViews.size(); ++i)
        _packLogoViews[i]->SetLocked(int(i) > _player->PackId());
}

void GameProgressArcView::OnAvatarChanged(const AvatarChangedEventArgs& change)
{
    _avatar->UpdateView(change.Current);
}

// The last pack has no end, so there the player stays at its start.
float GameProgressArcView::GetPlayerProgressAngle() const
{
    const int pack = _player->PackId();
    const bool isLast = pack == _packs->PacksCount() - 1;
    const float completedShare =
        isLast ? 0 : float(_player->LevelInPackId()) / float(_packs->Packs.at(size_t(pack)).LevelsCount);
    return SegmentAngle * (float(pack) + completedShare);
}

void GameProgressArcView::OnDrag(PointerEvent& event)
{
    const Vec2 now = GetNode().WorldToLocal(event.Position);
    const float change = AngleOf(now - event.Delta) - AngleOf(now);
    const float end = SegmentAngle * float(_packs->PacksCount()) - LastEnd;
    _angleOffset = std::min(std::max(_angleOffset + change, -Top), end);
    UpdateArcView();
}

void GameProgressArcView::UpdateArcView()
{
    const float player = GetPlayerProgressAngle();
    for (size_t i = 0; i < _packLogoViews.size(); ++i)
    {
        const float side = int(i) > _player->PackId() ? 1 : -1;
        const float distance = side * (SegmentAngle * float(i) - player);
        const float angle = player + side * (distance < RoomForPath ? MinDistance : distance) - _angleOffset;
        Node& logo = _packLogoViews[i]->GetNode();
        logo.SetActive(angle >= 0 && angle <= 180);
        logo.SetPosition(PlaceAt(angle));
    }

    const float currentPackStart = std::min(SegmentAngle * float(_player->PackId()), player - MinDistance);
    const float start = std::min(0.f, currentPackStart);
    const float end = SegmentAngle * float(_packs->PacksCount());
    std::vector<ArcView::Segment> segments;
    const auto add = [&](float from, float to, Color color)
    {
        from = std::clamp(from - _angleOffset - Top, -Top, Top);
        to = std::clamp(to - _angleOffset - Top, -Top, Top);
        if (from < to)
            segments.push_back({from, to, color});
    };
    add(start, end, Colors::White);
    // Below the colours of the packs, a white band with an edge runs along the whole path.
    if (!segments.empty())
    {
        const ArcView::Segment whole = segments.front();
        _edge->SetSegments({{whole.From, whole.To, Colors::PackPathEdge}});
        _band->SetSegments({{whole.From, whole.To, Colors::Paper}});
        segments.clear();
    }
    // Each pack that the player has come to has its own colour.
    float from = start;
    for (int i = 0; i <= _player->PackId(); ++i)
    {
        const float to = i == _player->PackId() ? player : std::min(SegmentAngle * float(i + 1), currentPackStart);
        add(std::exchange(from, to), to, _packs->Packs.at(size_t(i)).Tint);
    }
    add(player, end, Colors::NotReached);
    _path->SetSegments(std::move(segments));
    UpdatePlayerAvatarView();
}

void GameProgressArcView::UpdatePlayerAvatarView()
{
    const float angle = GetPlayerProgressAngle() - _angleOffset;
    _avatar->GetNode().SetActive(angle > 0 && angle < 180);
    _avatar->GetNode().SetPosition(PlaceAt(angle));
    _avatar->SetBorderColor(_packs->Packs.at(size_t(_player->PackId())).Tint);
    // Beyond the last level of the last pack, a chip shows how far the player has come.
    const bool isEndless = _packs->IsLevelOverCap(_player->TotalLevelId);
    _infinityLevels->GetNode().SetActive(isEndless);
    if (isEndless)
        _infinityLevels->SetText(
            _texts->WithDecimalSign(Format("{0:0.00} ", _player->TotalLevelId + 1 - _packs->TotalScore())) +
            _texts->LocalizedString("InfinityLevels.Progress.Postfix"));
}
