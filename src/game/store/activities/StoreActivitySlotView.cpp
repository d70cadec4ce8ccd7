#include "game/store/activities/StoreActivitySlotView.h"

#include "engine/controls/ClickArea.h"
#include "engine/layout/LayoutElement.h"
#include "game/store/goods/StoreSpriteConfig.h"
#include "kit/sound/SoundManager.h"
#include "kit/widgets/panels/Chips.h"

namespace
{
constexpr float SlotScaleSeconds = 0.25f;
constexpr float SlotReplaceSeconds = 0.5f;

// What the button looks like for one way to pay.
struct PaymentLook
{
    ButtonKind Kind;
    const char* Picture;
};

constexpr PaymentLook PaymentLooks[] = {{Kelp, ""}, {Paper, "icons/coin"}, {Violet, "glyphs/video"}, {Coral, ""}};
}

StoreActivitySlotView& StoreActivitySlotView::Build(Node& parent)
{
    Node& node = parent.AddNode("Slot", Place::Center({0, Height}));
    node.Add<LayoutElement>(LayoutOptions{.MinWidth = 0, .Share = 1});
    auto& view = node.Add<StoreActivitySlotView>();
    Node& tile = AddImage(node, Place::Fill(), "panels/plain", Colors::TileWater).GetNode();
    tile.Add<ClickArea>().OnClick.Add(&view, &StoreActivitySlotView::OnTileClick);
    view._tile = tile;

    Node& reward = tile.AddNode("Reward", Place::TopRow(104, 8, 12, 12));
    view._rewardImage = AddImage(reward, Place::Center({88, 88}), "");
    view._countText = AddLabel(reward, Place::Fill(), Style::SaleTitle);
    reward.Add<Caption>(view._rewardImage.Get(), view._countText.Get(), 12.f);

    Place middle = Place::Bottom({200, 96}, 68);
    middle.Pivot = {0.5f, 0.5f};
    view._button =
        AddButton(tile, middle, Kelp, "", {.Name = "BuyButton", .Picture = "glyphs/video", .PictureSize = 56});
    middle.SizeDelta = {80, 80};
    view._done = AddImage(tile, middle, "map/node-done").GetNode();
    view._done->SetName("Done");
    view._sticker = AddChip(tile, Place::TopRight({}, -8, -24), ChipKind::Sun, "");
    return view;
}

void StoreActivitySlotView::OnInitialize()
{
    _button->OnClick.Add(this, &StoreActivitySlotView::OnButtonClick);
}

void StoreActivitySlotView::OnReset()
{
    Setup(nullptr, nullptr);
    _tile->SetScale(1);
}

void StoreActivitySlotView::Setup(Callback<> onActiveButtonClick, Callback<> onBlockedButtonClick)
{
    _onActiveButtonClick = std::move(onActiveButtonClick);
    _onBlockedButtonClick = std::move(onBlockedButtonClick);
}

void StoreActivitySlotView::SetReward(ContainerItemType itemType, int count)
{
    _isCoins = itemType == ContainerItemType::Coins;
    _rewardImage->SetPicture(StoreSpriteConfig::GetGoodsSprite(itemType, count));
    _countText->SetText(Format(_isCoins ? "{0}" : "×{0}", count));
}

void StoreActivitySlotView::SetSticker(const std::string& customStickerText, int discount)
{
    _hasSticker = !customStickerText.empty() || discount > 0;
    _sticker->SetText(
        customStickerText.empty() ? Phrase("MoneyBox.Profit.Label.Colored", discount) : Phrase(customStickerText));
}

void StoreActivitySlotView::SetPriceImage(CurrencyMonetizationType monetizationType)
{
    const PaymentLook& look = PaymentLooks[size_t(monetizationType)];
    SwitchInteractable(true);
    _button->Find<ButtonLook>()->SetPicture(look.Picture);
    _button->GetNode().FindInSubtree<Caption>()->Picture()->SetColor(Colors::White);
    SetButtonKind(*_button, look.Kind);
}

void StoreActivitySlotView::SetPriceText(Phrase text)
{
    _button->Find<ButtonLook>()->SetText(std::move(text));
}

void StoreActivitySlotView::SwitchInteractable(bool isInteractable)
{
    _button->Find<ButtonLook>()->SetLooksDisabled(!isInteractable);
}

Sequence StoreActivitySlotView::SetComplete(bool isCompleted, bool isAnimated)
{
    _isCompleted = isCompleted;
    _rewardImage->SetGrey(isCompleted);
    _countText->SetColor(isCompleted ? Colors::TextOnGrey : Colors::Ink);
    Sequence sequence;
    if (!isAnimated)
    {
        ShowCompleted();
        return sequence;
    }
    Sounds().PlaySound(AudioName::CalendarDayComplete);
    Node& leaving = isCompleted ? _button->GetNode() : *_done;
    Node& coming = isCompleted ? *_done : _button->GetNode();
    coming.SetScale(0);
    coming.SetActive(true);
    return sequence.Append(Tween::Scale(leaving, 0, SlotScaleSeconds).SetEase(Ease::InBack))
        .Join(Tween::Scale(_sticker, isCompleted ? 0 : 1, SlotScaleSeconds * 0.8f).SetEase(Ease::InBack))
        .Append(Tween::Scale(coming, 1, SlotScaleSeconds).SetEase(Ease::OutBack))
        .AppendCallback(this, &StoreActivitySlotView::ShowCompleted);
}

void StoreActivitySlotView::ShowCompleted()
{
    const auto show = [](Node& node, bool isShown)
    {
        node.SetActive(isShown);
        node.SetScale(1);
    };
    show(_button->GetNode(), !_isCompleted);
    show(*_done, _isCompleted);
    show(_sticker->GetNode(), _hasSticker && !_isCompleted);
}

Sequence StoreActivitySlotView::PlaySlotReplaceAnimation(Callback<> replace)
{
    Sequence sequence;
    return sequence
        .AppendCallback(
            this, [](StoreActivitySlotView& self) { self.Sounds().PlaySound(AudioName::CalendarNextDayUnlock); })
        .Append(Tween::Scale(_tile, 0, SlotReplaceSeconds / 2).SetEase(Ease::InQuart))
        .AppendCallback(std::move(replace))
        .Append(Tween::Scale(_tile, 1, SlotReplaceSeconds / 2).SetEase(Ease::OutQuart));
}

Node* StoreActivitySlotView::CoinsStartTransform() const
{
    return _isCoins ? &_rewardImage->GetNode() : nullptr;
}

Node* StoreActivitySlotView::HintItemsStartTransform() const
{
    return _isCoins ? nullptr : &_rewardImage->GetNode();
}

void StoreActivitySlotView::OnButtonClick()
{
    // Calls a copy, because the slot may be set up again during the call.
    Callback<>{_isCompleted ? _onBlockedButtonClick : _onActiveButtonClick}();
}

void StoreActivitySlotView::OnTileClick()
{
    if (_isCompleted)
        _onBlockedButtonClick();
}
