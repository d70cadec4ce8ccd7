#pragma once

#include "base/container/Container.h"
#include "base/events/Event.h"
#include "base/tasks/Task.h"
#include "game/advertising/AdPlacements.h"
#include "game/advertising/formats/AdControllerBase.h"
#include "kit/dialogs/DialogSurroundings.h"

class Advertise;
class DialogsManager;
class IMediationSdk;

// The banner at the lower edge.
class AdBannerController : public AdControllerBase, public IDialogsBanner, public ILateTickable
{
public:
    using AdControllerBase::AdControllerBase;

    // True while the banner is wanted and has an ad to show. Screens make room for it then.
    bool IsVisible() const { return _isVisible; }
    Event<bool> OnVisibleChanged;

    bool CanShow(BannerPlacements placement) const;
    // Only remembers the placement.
    void Create(BannerPlacements placement) { _placement = placement; }

    // False when the rules or an open dialog forbid the banner, or when it cannot be shown.
    Task<bool> ShowAsync(BannerPlacements placement, bool isIgnoreDialogs);
    void Show(BannerPlacements placement, bool isIgnoreDialogs) { ShowAsync(placement, isIgnoreDialogs); }
    // Shows the banner again at its last placement.
    void Show() override { ShowAsync(_placement, false); }
    Task<> HideAsync();
    void Hide() override { HideAsync(); }

    // Notices when the banner's ad arrives late, and when the player has bought "no ads".
    void LateTick() override;

private:
    const AdPlacementIntervals& IntervalsIn(const AdvertisingConfig& config) const override;
    void SetWanted(bool isWanted);

    Service<Advertise> _advertise;
    Service<DialogsManager> _dialogs;
    Service<IMediationSdk> _sdk;
    BannerPlacements _placement = BannerPlacements::GameScreen;
    bool _isWanted = false;
    bool _isVisible = false;
};
