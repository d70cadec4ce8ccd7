#include "game/rewards/MoneyBoxGameView.h"

#include "game/levels/unlocking/ElementUnLocker.h"

MoneyBoxGameView& MoneyBoxGameView::Build(Node& parent, const Place& place)
{
    Node& root = AddCounter(parent, place, "icons/money-box").GetNode();
    root.SetName("MoneyBox");
    root.SetActive(false);
    auto& view = root.Add<MoneyBoxGameView>();
    root.Add<ElementUnLocker>(UnLockElementType::MoneyBox, view, UnLockerUpdateEvent::OnLevelEnd);
    return view;
}

void MoneyBoxGameView::UpdateCoins(int coins)
{
    Find<Counter>()->SetNumber(coins);
}
