#include "game/account/save/UnsavedProgress.h"

#include "game/aquarium/AquariumPlayerSettings.h"
#include "game/rewards/inventory/InventoryPlayerSettings.h"
#include "kit/player/PlayerSettings.h"

bool UnsavedProgress::HasAny() const
{
    return IsProgressMarked() || !SentSaveId().empty() || _savedGoods.Get() != Goods();
}

bool UnsavedProgress::IsOnlyGift() const
{
    return !IsProgressMarked() && _giftGoods.Get() == Goods();
}

void UnsavedProgress::CreditDailyGift(const std::function<void()>& credit)
{
    const bool isAlone = !HasAny() || IsOnlyGift();
    credit();
    _giftGoods = isAlone ? Goods() : "";
}

void UnsavedProgress::OnSent(const std::string& id)
{
    if (!IsOnlyGift())
        _giftGoods = "";
    _sentSaveId = id;
    _savedGoods = Goods();
    _savedMarks = _progressMarks;
}

void UnsavedProgress::Clear()
{
    _sentSaveId = _giftGoods = "";
    _savedGoods = Goods();
    // The player's accounts on other servers do not know the new game.
    MarkProgress();
    _savedMarks = _progressMarks;
}

std::string UnsavedProgress::Goods() const
{
    AquariumsSnapshot aquariums = _aquariums->GetSnapshot();
    // Shells are summed over all languages, because playing in another language is no gain. The text must match that of
    // earlier versions, or every update of the game would look like a gain.
    for (const auto& [locale, count] : std::exchange(aquariums.OtherShells, {}))
        aquariums.Shells += count;
    aquariums.ShellsLanguage.clear();
    return std::to_string(_player->CoinsCount) + " " + _inventory->StoreInventoryState() + " " + WriteRecord(aquariums);
}
