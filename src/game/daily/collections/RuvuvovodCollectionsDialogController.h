#pragma once

#include "base/tasks/Task.h"
#include "game/analytics/RuvuvovodOpenPlace.h"
#include "kit/dialogs/BaseDialogController.h"

class AppAnalytics;
class CollectionContainerView;
class CollectionsController;
class CollectionsPlayerSettings;
class GameRouterController;
class ScrollView;

// Lists all collections with their finds. New finds count as seen once the dialog closes.
class RuvuvovodCollectionsDialogController : public BaseDialogController
{
public:
    static RuvuvovodCollectionsDialogController& Build(Node& parent);
    void Construct();

    void SetupDialog(RuvuvovodOpenPlace place);
    void OnSetup() override;
    void OnReset() override;

protected:
    void ShowDialog(Callback<> onComplete) override;
    void OnDialogAnimationComplete() override;
    void CloseDialogByManager(Callback<> onComplete) override;

private:
    void SetupContainerViews();
    Task<> ScrollToLastNotification();
    // The screen below is not drawn while the dialog's own sea covers it.
    void SetScreenCovered(bool isCovered);

    Ref<Node> _background;
    Ref<ScrollView> _list;
    std::vector<Ref<CollectionContainerView>> _containers;
    Service<CollectionsController> _collections;
    Service<CollectionsPlayerSettings> _settings;
    Service<GameRouterController> _router;
    Service<AppAnalytics> _analytics;
    bool _isScreenCovered = false;
};
