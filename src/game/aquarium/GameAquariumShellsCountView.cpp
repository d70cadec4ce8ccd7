#include "game/aquarium/GameAquariumShellsCountView.h"

#include "game/aquarium/AquariumPlayerSettings.h"
#include "game/levels/unlocking/ElementUnLocker.h"

GameAquariumShellsCountView& GameAquariumShellsCountView::Build(Node& parent, const Place& place)
{
    Node& root = AddCounter(parent, place, "icons/shell").GetNode();
    root.SetName("Shells");
    root.SetActive(false);
    auto& view = root.Add<GameAquariumShellsCountView>();
    root.Add<ElementUnLocker>(UnLockElementType::Aquarium, view, UnLockerUpdateEvent::OnLevelEnd);
    return view;
}

void GameAquariumShellsCountView::UpdateShellsCount(int missing)
{
    Find<Counter>()->SetNumber(_aquarium->ShellsCount - missing);
}
