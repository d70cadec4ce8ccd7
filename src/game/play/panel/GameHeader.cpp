#include "game/play/panel/GameHeader.h"

#include "game/levels/LevelEvents.h"
#include "game/levels/LevelInfo.h"
#include "game/levels/unlocking/ElementUnLocker.h"
#include "game/play/panel/BackButtonController.h"
#include "game/play/panel/GameScreenShopButtonController.h"
#include "kit/player/coins/CoinCountView.h"
#include "kit/player/PacksConfig.h"
#include "kit/widgets/controls/Buttons.h"

namespace
{
constexpr float EdgeMargin = 40;
constexpr float TextGap = 16;
// From the middle of the screen.
constexpr float RingStart = -228;
constexpr float TextStart = -124;
constexpr float TextStartWithoutRing = -92;
constexpr float TitleTop = 74;
constexpr float TitleTopWithoutSubtitle = 94;
// How far the texts may shrink, relative to their full size.
constexpr float MinTitleScale = 0.8f;
constexpr float MinSubtitleScale = 0.75f;

// The place next to the ring. OnArrange sets the final width.
Place TextPlace(float height, float top)
{
    return {{0.5f, 1}, {0.5f, 1}, {0, 1}, {TextStart, -top}, {280, height}};
}
}

GameHeader& GameHeader::Build(Node& parent)
{
    Node& root = parent.AddNode("Header", Place::TopRow(232));
    auto& header = root.Add<GameHeader>();
    Node& back = AddBackButton(root).GetNode();
    auto& view = back.Add<BackButtonController>();
    back.Add<ElementUnLocker>(UnLockElementType::GameScreenBackButton, view, UnLockerUpdateEvent::OnLevelStart);

    header._ring = AddRing(root, Place::Top({88, 88}, 76, RingStart + 44), RingKind::Small);
    header._picture = AddImage(header._ring->GetNode(), Place::Center({48, 48}), "");
    header._title = AddLabel(root, TextPlace(52, TitleTop), Style::Counter, "", Colors::Ink, AlignX::Left);
    header._title->GetNode().SetName("LevelTitle");
    header._subtitle = AddLabel(root, TextPlace(44, 124), Style::HeaderLine, "", Colors::TextOnSky, AlignX::Left);

    header._coins = GameScreenShopButtonController::Build(root, Place::TopRight({}, EdgeMargin, 80)).GetNode();
    return header;
}

// The texts get the space that the coin counter leaves. If that is not enough for a long title, it replaces the ring.
void GameHeader::OnArrange()
{
    const float end = GetNode().Size().X / 2 - TextGap - _coins->Size().X - EdgeMargin;
    const bool hasRoom = MinTitleScale * _title->PreferredSize().X <= end - TextStart;
    _ring->GetNode().SetOpacity(hasRoom ? 1 : 0);
    const float start = !_ring->GetNode().IsActive() ? TextStartWithoutRing : hasRoom ? TextStart : RingStart;
    for (const auto& label : {_title, _subtitle})
    {
        label->GetNode().SetPosition({start, label->GetNode().Position().Y});
        label->GetNode().SetSize({end - start, label->GetNode().Size().Y});
    }

    // Hide the second line if it would be too small to read, and centre the title instead.
    const bool isLegible = _subtitle->Layout().Size >= _subtitle->Style().Size * MinSubtitleScale;
    _subtitle->GetNode().SetOpacity(isLegible ? 1 : 0);
    _title->GetNode().SetPosition({start, isLegible ? -TitleTop : -TitleTopWithoutSubtitle});
}

void GameHeader::Construct(LevelEvents& events)
{
    events.OnLevelStart.Add(this, &GameHeader::OnLevelStart);
}

void GameHeader::OnLevelStart(LevelInfo* level)
{
    // No coins are on their way to the counter any more, so show the actual balance.
    _coins->Find<CoinCountView>()->Validate();
    const bool isDive = level->IsCrossword();
    _title->SetColor(isDive ? Colors::White : Colors::Ink);
    _subtitle->SetColor(isDive ? Colors::White : Colors::TextOnSky);
    _ring->SetLook(isDive ? RingKind::SmallDeep : RingKind::Small, isDive ? Colors::RingDive : Colors::Kelp);
}

void GameHeader::ShowMainLevel(const LevelInfo& level)
{
    const PackConfig& pack = _packs->Packs.at(size_t(level.PackId));
    Show(
        {"Level.Title", level.TotalLevelId + 1}, Phrase::Key(PacksConfig::PackTitle(level.PackId)), pack.IconSprite,
        float(level.LevelInPackId) / float(pack.LevelsCount));
}

void GameHeader::Show(Phrase title, Phrase subtitle, std::string picture, float progress)
{
    SetText(*_title, std::move(title));
    SetText(*_subtitle, std::move(subtitle));
    _picture->SetPicture(std::move(picture));
    _ring->UpdateProgress(progress);
    SetRingShown(true);
}

void GameHeader::ShowWithoutRing(Phrase title, Phrase subtitle)
{
    SetText(*_title, std::move(title));
    SetText(*_subtitle, std::move(subtitle));
    SetRingShown(false);
}

void GameHeader::SetRingShown(bool isShown)
{
    _ring->GetNode().SetActive(isShown);
    GetNode().RequestArrange();
}
