#include "game/menu/packs/SelectPackController.h"

#include "engine/nodes/Scene.h"
#include "game/menu/packs/PackItemView.h"
#include "game/screens/router/GameRouterController.h"
#include "kit/application/GlobalEventManager.h"
#include "kit/player/PacksConfig.h"
#include "kit/player/PlayerSettings.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/panels/List.h"

#include <algorithm>

SelectPackController& SelectPackController::Build(Node& parent)
{
    Node& node = parent.AddNode("Packs");
    auto& packs = node.Add<SelectPackController>();
    packs._list = AddList(node, Place::Fill(40, 232, 40, 40));
    AddRoundButton(node, Place::Box(40, 72, 120, 120), "glyphs/back", Colors::Ink)
        .OnClick.Add(&packs, &SelectPackController::OnBack);
    return packs;
}

void SelectPackController::Construct(GlobalEventManager& events)
{
    _list->OnScroll.Add(this, &SelectPackController::OnScroll);
    events.OnPlayerSettingsRestored.Add(this, &SelectPackController::OnSetup);
}

void SelectPackController::OnCreate()
{
    for (int i = 0; i < _packs->PacksCount(); ++i)
        _packItemViews.push_back(GetNode().GetScene().Create<PackItemView>(_list->Content()));
}

void SelectPackController::OnSetup()
{
    const int current = _player->PackId();
    for (int i = 0; i < int(_packItemViews.size()); ++i)
    {
        const int done = i < current   ? _packs->Packs[size_t(i)].LevelsCount
                         : i > current ? 0
                                       : _player->LevelInPackId();
        _packItemViews[size_t(i)]->Setup(i, i > current, done);
    }
    GetNode().GetScene().Layout(GetNode());
    OnScroll();
}

void SelectPackController::OnBack()
{
    _router->SwitchView(RouterElementType::MainMenu);
}

void SelectPackController::OnScroll()
{
    const Node& window = _list->GetNode();
    const Rect area = window.Area();
    for (const auto& view : _packItemViews)
    {
        const float middle = window.WorldToLocal(view->GetNode().WorldCenter()).Y;
        const float inside = std::min(area.Top() - middle, middle - area.Y) + PackItemView::Height / 2;
        view->UpdateVisiblePercentage(std::clamp(inside / PackItemView::Height, 0.f, 1.f));
    }
}
