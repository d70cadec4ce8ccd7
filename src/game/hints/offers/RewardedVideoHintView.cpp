#include "game/hints/offers/RewardedVideoHintView.h"

#include "game/levels/unlocking/ElementUnLocker.h"
#include "kit/effects/hand/TutorialCursorView.h"
#include "kit/widgets/controls/ButtonLook.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/panels/Chips.h"
#include "kit/widgets/Shapes.h"

RewardedVideoHintView& RewardedVideoHintView::Build(Node& parent, const Place& place)
{
    Node& root = parent.AddNode("VideoHint", place);
    auto& view = root.Add<RewardedVideoHintView>();
    Node& content = root.AddNode("VideoHintButton");
    content.SetActive(false);
    view._content = content;

    view._light = AddImage(content, Place::Center(place.SizeDelta * 2), "glyphs/glow", Colors::Sun).GetNode();
    view._light->SetActive(false);
    view._button = AddRoundButton(content, Place::Center(place.SizeDelta), "icons/video");
    view._icon = view._button->GetNode().FindNode("Face")->FindInSubtree<Image>();
    view._textPanel = AddChip(content, Place::Center({}, {0, -ChipBelowMiddle}), ChipKind::Violet, "");

    Node& holder = AddImage(content, Place::TopRight({56, 56}, -12, -12), "glyphs/disc", Colors::Violet).GetNode();
    view._rewardedImageParent = holder;
    view._smallIcon = AddImage(holder, Place::Center({34, 34}), "glyphs/video");

    view._cursor = AddTutorialCursor(content, Place::Center({}, {84, -76})).GetNode();
    view._cursor->SetRotation(45);
    view._cursor->SetActive(false);

    root.Add<ElementUnLocker>(UnLockElementType::RewardedTip, view, UnLockerUpdateEvent::OnLevelStart);
    return view;
}

void RewardedVideoHintView::InitializeFromConfig(const HintRewardedConfig& config, const std::string& locale)
{
    _enableColor =
        config.TryGetColor().value_or(_viewConfig.DefaultBackgroundColor).WithAlpha(config.IsBackShow ? 1 : 0);
    _button->Find<Image>()->SetColor(_enableColor);

    _rewardedImageParent->SetActive(config.IsAdIconShow);
    _icon->SetPicture(_viewConfig.GetMainIcon(config.GetMainIconType()));
    _smallIcon->SetPicture(_viewConfig.GetSmallIcon(config.GetAdIconType()));
    _icon->GetNode().SetScale(config.MainIconSize);

    const std::string caption = config.GetText(locale);
    _textPanel->SetText(caption);
    _textPanel->GetNode().SetActive(config.IsTextBlockShown && !caption.empty());
}

bool RewardedVideoHintView::ShowTutorial(const Callback<bool>& onTutorialConfirm)
{
    onTutorialConfirm(true);
    return false;
}

void RewardedVideoHintView::SetUsable(bool isUsable)
{
    _button->Find<ButtonLook>()->SetLooksDisabled(!isUsable);
    _button->Find<Image>()->SetColor(isUsable ? _enableColor : Colors::White.WithAlpha(_enableColor.A));
    for (const Ref<Node>& node : {Ref(_icon->GetNode()), Ref(_textPanel->GetNode()), _rewardedImageParent})
        node->SetGrey(!isUsable);
}

void RewardedVideoHintView::SetShown(bool isActive, bool isUnlocked)
{
    _isActive = isActive;
    _isUnlocked = isUnlocked;
    _content->SetActive(isActive && isUnlocked);
}
