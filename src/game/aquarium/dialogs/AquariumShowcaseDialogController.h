#pragma once

#include "base/events/Callback.h"
#include "engine/nodes/Component.h"
#include "game/aquarium/AquariumId.h"
#include "kit/dialogs/BaseDialogController.h"

#include <optional>
#include <vector>

class AppAnalytics;
class AquariumPlayerSettings;
class AquariumsMetaInfo;
class AquariumViewController;
class GameRouterController;
class LocalizationUtils;

// One aquarium among all: grey until the player has reached it, larger while it is the one on the screen.
class AquariumPreviewView : public Component
{
public:
    static AquariumPreviewView& Build(Node& parent, AquariumId id, const Callback<AquariumId>& onClick);
    explicit AquariumPreviewView(AquariumId id) : Id(id) {}

    const AquariumId Id;

    void Setup(bool isUnlocked, bool isSelected);

private:
    Ref<Node> _picture;
    Ref<Node> _frame;
    Ref<Node> _lock;
};

// Shows all aquariums; a tap on one that the player has reached leads there.
class AquariumShowcaseDialogController : public BaseDialogController
{
public:
    static AquariumShowcaseDialogController& Build(Node& parent);

    void SetupDialog(AquariumViewController& viewController);

    void OnInitialize() override;
    void OnSetup() override;
    void OnReset() override { SetScreenVisible(true); }

protected:
    void OnDialogAnimationComplete() override;
    void CloseDialogByManager(Callback<> onComplete) override;

private:
    void SetupPreviews(std::optional<AquariumId> current);
    void SetScreenVisible(bool isVisible);
    void OnPreviewClick(AquariumId id);

    Service<const AquariumsMetaInfo> _aquariums;
    Service<const AquariumPlayerSettings> _settings;
    Service<GameRouterController> _router;
    Service<const LocalizationUtils> _texts;
    Service<AppAnalytics> _analytics;
    Ref<Node> _previewsContainer;
    std::vector<Ref<AquariumPreviewView>> _previews;
    Ref<AquariumViewController> _viewController;
    bool _isScreenHidden = false;
};
