#include "game/aquarium/counters/AquariumDataViews.h"

#include "engine/drawing/text/Label.h"
#include "engine/nodes/Node.h"
#include "engine/nodes/Place.h"
#include "game/aquarium/AquariumPlayerSettings.h"
#include "game/levels/unlocking/GameElements.h"
#include "kit/widgets/panels/Chips.h"
#include "kit/widgets/progress/Counter.h"

#include <string>

void AquariumDataView::Construct()
{
    _settings->OnUpdateView.Add(
        this,
        [](AquariumDataView& self)
        {
            if (self.IsEnabled())
                self.UpdateView();
        });
}

AquariumShellsCountView& AquariumShellsCountView::Build(Node& parent, const Place& place)
{
    Node& root = AddCounter(parent, place, "icons/shell").GetNode();
    root.SetName("Shells");
    return root.Add<AquariumShellsCountView>();
}

void AquariumShellsCountView::UpdateView()
{
    Find<Counter>()->SetNumber(Settings().ShellsCount);
}

AquariumShopNotificationView& AquariumShopNotificationView::Build(Node& parent)
{
    Node& root = parent.AddNode("Affordable");
    auto& view = root.Add<AquariumShopNotificationView>();
    view._availableItemCount = AddBadge(root, "");
    return view;
}

void AquariumShopNotificationView::UpdateView()
{
    const int count = Settings().AquariumAvailableItemsTotalCount;
    const bool isUnlocked = _elements->IsOpen(UnLockElementType::Aquarium);
    _availableItemCount->SetText(std::to_string(count));
    _availableItemCount->GetNode().Parent()->SetActive(isUnlocked && count > 0);
}

bool FirstBuyAquariumTutorial::IsTutorialVisible() const
{
    return Settings().IsAquariumTutorialShown && !Settings().IsAquariumBuyTutorialShown &&
           Settings().AquariumAvailableItemsTotalCount > 0;
}

bool FirstUnlockAquariumTutorial::IsTutorialVisible() const
{
    return Settings().IsAquariumTutorialShown && !Settings().IsAquariumUnlockedTutorialShown;
}

bool FirstShowAquariumTutorial::IsTutorialVisible() const
{
    return !Settings().IsAquariumTutorialShown;
}
