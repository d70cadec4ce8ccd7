#include "game/daily/collections/RuvuvovodCollectionsDialogController.h"

#include "engine/frame/Wait.h"
#include "game/analytics/AppAnalytics.h"
#include "game/daily/collections/CollectionContainerView.h"
#include "game/daily/collections/CollectionsController.h"
#include "game/daily/CollectionsPlayerSettings.h"
#include "game/screens/navigation/PageBackground.h"
#include "game/screens/router/GameRouterController.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/widgets/panels/List.h"

RuvuvovodCollectionsDialogController& RuvuvovodCollectionsDialogController::Build(Node& parent)
{
    auto& dialog =
        AddDialog<RuvuvovodCollectionsDialogController>(parent, {.Title = "Collections.Title", .Height = 1520});
    dialog._background = dialog.GetNode().AddNode("Sea");
    dialog._background->SetIndex(1);
    AddPageBackground(*dialog._background, NavBarMenuElementType::Ruvuvovod);
    dialog._list = AddList(
        dialog.Panel(), Place::Fill(40, DialogHeadHeight, 40, 10), 16,
        {.Left = 0, .Top = 24, .Right = 0, .Bottom = 40});
    return dialog;
}

void RuvuvovodCollectionsDialogController::Construct()
{
    _collections->OnMonthItemsUpdated.Add(this, &RuvuvovodCollectionsDialogController::SetupContainerViews);
}

void RuvuvovodCollectionsDialogController::SetupDialog(RuvuvovodOpenPlace place)
{
    _analytics->TrackRuvuvovodCollectionsDialogOpen(place);
}

void RuvuvovodCollectionsDialogController::OnSetup()
{
    SetupContainerViews();
}

void RuvuvovodCollectionsDialogController::OnReset()
{
    SetScreenCovered(false);
}

void RuvuvovodCollectionsDialogController::SetupContainerViews()
{
    const std::vector<CollectionData>& collections = _collections->AllCollectionData();
    while (_containers.size() < collections.size())
        _containers.emplace_back(GetNode().GetScene().Create<CollectionContainerView>(_list->Content()));
    for (size_t i = 0; i < _containers.size(); ++i)
    {
        _containers[i]->GetNode().SetActive(i < collections.size());
        if (i < collections.size())
            _containers[i]->SetupView(collections[i], *_settings);
    }
}

void RuvuvovodCollectionsDialogController::ShowDialog(Callback<> onComplete)
{
    ScrollToLastNotification();
    _background->SetOpacity(0);
    Tween::Fade(_background, 1, 0.3f);
    BaseDialogController::ShowDialog(std::move(onComplete));
}

Task<> RuvuvovodCollectionsDialogController::ScrollToLastNotification()
{
    const auto isNew = [this](const CollectionItemData& item)
    { return item.IsComplete && !_settings->IsNotificationShown(item.ItemId); };
    size_t index = 0;
    for (size_t i = 0; i < _collections->AllCollectionData().size(); ++i)
        if (std::ranges::any_of(_collections->AllCollectionData()[i].Items, isNew))
            index = i;
    _list->Content().SetPosition({});
    if (index <= 1)
        co_return;
    co_await Wait::EndOfFrame();
    _list->SetNormalizedPosition(_list->PositionToCenter(_containers[index]->GetNode()));
}

void RuvuvovodCollectionsDialogController::OnDialogAnimationComplete()
{
    SetScreenCovered(IsOpened());
}

void RuvuvovodCollectionsDialogController::CloseDialogByManager(Callback<> onComplete)
{
    SetScreenCovered(false);
    _settings->SetNotificationsShown();
    Tweens::Kill(_background);
    Tween::Fade(_background, 0, 0.25f);
    BaseDialogController::CloseDialogByManager(std::move(onComplete));
}

void RuvuvovodCollectionsDialogController::SetScreenCovered(bool isCovered)
{
    if (std::exchange(_isScreenCovered, isCovered) != isCovered)
        _router->SetCurrentRouterElementVisible(!isCovered);
}
