#include "game/menu/packs/PackItemView.h"

#include "base/geometry/ColorForms.h"
#include "engine/drawing/shapes/ColorRect.h"
#include "game/play/GameLevelController.h"
#include "game/screens/router/GameRouterController.h"
#include "kit/player/PacksConfig.h"
#include "kit/texts/LocalizationUtils.h"
#include "kit/widgets/controls/Buttons.h"

namespace
{
constexpr float PackBackgroundAlpha = 0.15f;
constexpr float IconBackgroundGamma = 0.8f;
}

PackItemView& PackItemView::Build(Node& parent)
{
    Node& node = parent.AddNode("Pack", Place::TopRow(Height));
    auto& view = node.Add<PackItemView>();
    Node& content = node.AddNode("Content");
    view._content = content;
    view._background = AddColor(content, Place::Fill(), Colors::White);
    view._iconBackground = AddImage(content, Place::Box(16, 32, 136, 136), "glyphs/disc");
    view._icon = AddImage(content, Place::Box(32, 48, 104, 104), "");
    view._title = AddLabel(content, Place::TopRow(56, 24, 176, 200), Style::RowLabel, "", Colors::Ink, AlignX::Left);
    view._progressText =
        AddLabel(content, Place::TopRow(48, 80, 176, 200), Style::SecondLine, "", Colors::InkSoft, AlignX::Left);
    view._progress = AddProgressBar(content, Place::TopRow(32, 140, 176, 200), BarKind::Kelp);
    view._playButton = AddRoundButton(content, Place::TopRight({120, 120}, 40, 40), "");
    view._playIcon = AddImage(view._playButton->GetNode(), Place::Center({64, 64}), "", Colors::Ink);
    return view;
}

void PackItemView::Construct()
{
    _playButton->OnClick.Add(this, &PackItemView::OnSelectPack);
}

void PackItemView::Setup(int packId, bool isLocked, int progressLevels)
{
    const PackConfig& pack = _packs->Packs.at(size_t(packId));
    _icon->SetPicture(pack.IconSprite);
    _icon->SetGrey(isLocked);
    _iconBackground->SetColor(ColorWithGamma(isLocked ? _packs->LockPackColor : pack.Tint, IconBackgroundGamma));
    _background->GetNode().SetActive(!isLocked);
    _background->SetColor(pack.Tint.WithAlpha(PackBackgroundAlpha));
    SetText(*_title, Phrase::Key(PacksConfig::PackTitle(packId)));
    _title->SetColor(isLocked ? Colors::InkSoft : Colors::Ink);
    _progressText->SetText(ProgressText(packId, progressLevels));
    _progress->GetNode().SetActive(!isLocked);
    _progress->SetColors(Colors::Ahead, pack.Tint);
    _progress->SetValue(std::min(1.f, float(progressLevels) / float(pack.LevelsCount)));
    _playButton->SetInteractable(!isLocked);
    _playIcon->SetPicture(isLocked ? "glyphs/lock" : "glyphs/play");
}

void PackItemView::UpdateVisiblePercentage(float visiblePercentage)
{
    _content->SetOpacity(visiblePercentage);
    _content->SetScale(0.9f + 0.1f * visiblePercentage);
}

std::string PackItemView::ProgressText(int packId, int progressLevels) const
{
    const int count = _packs->Packs.at(size_t(packId)).LevelsCount;
    if (packId < _packs->PacksCount() - 1 || progressLevels < count)
        return Format("{0}/{1}", progressLevels, count);
    return Format("{0}.00 {1}", progressLevels - count + 1, _texts->LocalizedString("InfinityLevels.Progress.Postfix"));
}

void PackItemView::OnSelectPack()
{
    if (!_router->IsRouterElementActive(RouterElementType::GameLevel))
        _router->SwitchView(RouterElementType::GameLevel, {_levels.Get(), &GameLevelController::StartMainGame});
}
