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

// All collections with their finds. Whatever is new in it counts as seen when it closes.
class RuvuvovodCollectionsDialogController : public BaseDialogController
{
public:
    using Super = BaseDialogController;

    static RuvuvovodCollectionsDialogController& Build(Node& parent);
    void Construct(
        CollectionsController& collections, CollectionsPlayerSettings& settings, GameRouterController& router,
        AppAnalytics& analytics);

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

    Ref<Node> _ground;
    Ref<ScrollView> _list;
    std::vector<Ref<CollectionContainerView>> _containers;
    CollectionsController* _collections = nullptr;
    CollectionsPlayerSettings* _settings = nullptr;
    GameRouterController* _router = nullptr;
    AppAnalytics* _analytics = nullptr;
    bool _isScreenCovered = false;
};
