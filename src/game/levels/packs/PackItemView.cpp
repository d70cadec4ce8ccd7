#include "game/levels/packs/PackItemView.h"

#include "game/play/GameLevelController.h"
#include "game/screens/router/GameRouterController.h"
#include "kit/player/PacksConfig.h"
#include "kit/texts/LocalizationUtils.h"
#include "kit/widgets/controls/Buttons.h"

PackItemView& PackItemView::Build(Node& parent)
{
    Node& node = parent.AddNode("Pack", Place::TopRow(Height));
    auto& view = node.Add<PackItemView>();
    Node& content = node.AddNode("Content");
    view._content = content;
    view._icon = AddImage(content, Place::Box(24, 40, 120, 120), "");
    view._title = AddLabel(content, Place::TopRow(56, 24, 176, 200), Style::RowLabel, "", Colors::Ink, AlignX::Left);
    view._progressText =
        AddLabel(content, Place::TopRow(48, 80, 176, 200), Style::SecondLine, "", Colors::InkSoft, AlignX::Left);
    view._progress = AddProgressBar(content, Place::TopRow(32, 140, 176, 200), BarKind::Kelp);
    view._playButton = AddRoundButton(content, Place::TopRight({120, 120}, 40, 40), "glyphs/play");
    return view;
}

void PackItemView::Construct(
    GameLevelController& levels, GameRouterController& router, const PacksConfig& packs, const LocalizationUtils& texts)
{
    _levels = &levels;
    _router = &router;
    _packs = &packs;
    _texts = &texts;
    _playButton->OnClick.Add(this, &PackItemView::OnSelectPack);
}

void PackItemView::Setup(int packId, bool isLocked, int progressLevels)
{
    const PackConfig& pack = _packs->Packs.at(size_t(packId));
    _icon->SetPicture(pack.IconSprite);
    _icon->SetColor(isLocked ? Colors::Ahead : Colors::White);
    SetText(*_title, Phrase::Key("Pack" + std::to_string(packId) + ".Title"));
    _title->SetColor(isLocked ? Colors::InkSoft : Colors::Ink);
    _progressText->SetText(ProgressText(packId, progressLevels));
    _progress->GetNode().SetActive(!isLocked);
    _progress->SetValue(std::min(1.f, float(progressLevels) / float(pack.LevelsCount)));
    _playButton->SetInteractable(!isLocked);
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
        _router->SwitchView(RouterElementType::GameLevel, {_levels, &GameLevelController::StartMainGame});
}
