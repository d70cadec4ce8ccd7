#include "game/hints/HintButtonView.h"

#include "base/log/Dbg.h"
#include "game/hints/HintElementUnLocker.h"
#include "game/hints/ItemToHintTypeAdapter.h"
#include "game/hints/usage/HintUsageResolver.h"
#include "game/play/GameLevelController.h"
#include "game/rewards/inventory/InventoryController.h"
#include "game/tutorials/GameElementTutorial.h"
#include "kit/sound/SoundManager.h"
#include "kit/widgets/controls/ButtonLook.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/panels/Chips.h"
#include "kit/widgets/Shapes.h"

HintButtonView& HintButtonView::Build(Node& parent, const Place& place, ItemType type)
{
    Node& root = parent.AddNode("Helper", place);
    root.SetActive(false);
    auto& view = root.Add<HintButtonView>(type);

    Node& content = root.AddNode(EnumName(type) + "Button");
    view._content = content;
    view._button = AddRoundButton(content, Place::Center(place.SizeDelta), InventoryController::GetItemSprite(type));
    view._button->OnClick.Add(&view, [](HintButtonView& self) { self.OnClickHintButton(&self); });
    view._lockImage = AddImage(content, Place::Center({60, 60}, {0, 4}), "glyphs/lock", Colors::TextOnGrey).GetNode();
    view._chip = AddChip(content, Place::Center({}, {0, -ChipBelowMiddle}), ChipKind::White, "");
    view._tutorial = GameElementTutorial::AddTo(root, place.Position.X, "Hint.Tutorial.Default");

    const auto element = HintElementUnLocker::HintToElementType(ItemToHintTypeAdapter::Convert(type));
    root.Add<HintElementUnLocker>(element, view, UnLockerUpdateEvent::OnLevelStart, type)
        .SetTutorial(ShowTutorialEventType::OnStartLevel, false);
    return view;
}

void HintButtonView::Construct()
{
    _inventory->ItemEventSubscribe(this, &HintButtonView::OnItemChanged);
}

IHintStrategy* HintButtonView::FindStrategy() const
{
    return _resolver->FindHintStrategy({ItemToHintTypeAdapter::Convert(Type), _levels->GameType(), false});
}

void HintButtonView::OnLevelStart()
{
    _content->SetActive(FindStrategy() != nullptr);
    if (!_content->IsActive())
        Dbg::LogWarning(Format("[Hints] {0} has no usage in {1}", EnumName(Type), EnumName(_levels->GameType())));
    UpdateState();
}

void HintButtonView::UpdateState()
{
    const IHintStrategy* strategy = FindStrategy();
    if (!strategy)
        return;
    _price = strategy->Cost();
    _tutorial->SetTutorialMessage(strategy->TutorialMessage());
    _chip->SetIcon("");
    if (_isTutorialHint)
    {
        _chip->SetKind(ChipKind::Violet);
        _chip->SetText("Common.Free");
    }
    else if (_inventory->HasItem(Type))
        SetHintUseItemMode(_inventory->GetItemAmount(Type));
    else
        SetHintBuyMode(_price);
}

void HintButtonView::SetHintUseItemMode(int amount)
{
    constexpr int cap = InventoryController::AmountShowCap;
    _chip->SetKind(ChipKind::Kelp);
    _chip->SetText(amount < cap ? std::to_string(amount) : Format("{0}+", cap));
}

void HintButtonView::SetHintBuyMode(int cost)
{
    _chip->SetKind(ChipKind::White);
    _chip->SetIcon("icons/coin");
    _chip->SetText(std::to_string(cost));
}

void HintButtonView::OnItemChanged(ItemType type, const ItemModel& item)
{
    if (type != Type)
        return;
    UpdateState();
    // What was won or bought in the middle of a level can be used at once; its explanation comes with the next level.
    if (!_isEnable && _levels->IsPlaying())
        Find<HintElementUnLocker>()->UpdateState();
    // Restoring a saved game reports every item, even outside a level: play no sound then.
    if (item.Amount == 0 && _levels->IsPlaying())
        _sounds->PlaySound(AudioName::HintStatusChange);
}

Phrase HintButtonView::LockMessage(int levelId) const
{
    const int levelsLeft = _unLockLevelId - levelId;
    if (levelsLeft <= 1)
        return "Hint.Lock.Message.Soon";
    return {levelsLeft < 5 ? "Hint.Lock.Message.LevelsLess5" : "Hint.Lock.Message.LevelsMore5", levelsLeft};
}

bool HintButtonView::ShowTutorial(const Callback<bool>& onTutorialConfirm)
{
    if (!_content->IsActive() || !_levels->IsPlaying() || !FindStrategy())
        return false;
    _onTutorialConfirm = onTutorialConfirm;
    _isTutorialHint = true;
    UpdateState();
    _tutorial->ShowTutorial();
    return true;
}

void HintButtonView::HideTutorial()
{
    _isTutorialHint = false;
    _tutorial->HideTutorial();
    UpdateState();
}

void HintButtonView::OnTutorialConfirm()
{
    std::exchange(_onTutorialConfirm, {})(false);
}

void HintButtonView::ResetTutorial()
{
    _onTutorialConfirm = {};
    HideTutorial();
}

void HintButtonView::ShowLocked(int unLockLevelId)
{
    _unLockLevelId = unLockLevelId;
    SetLocked(true);
}

void HintButtonView::Unlock()
{
    SetLocked(false);
    UpdateState();
}

void HintButtonView::SetLocked(bool isLocked)
{
    _isEnable = !isLocked;
    _button->Find<ButtonLook>()->SetLooksDisabled(isLocked);
    _button->GetNode().FindNode("Face")->SetActive(!isLocked);
    _lockImage->SetActive(isLocked);
    _chip->GetNode().SetActive(!isLocked);
}
