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

    // From an accepted show until the hide, while there is a picture. Screens make room for it.
    bool IsVisible() const { return _isVisible; }
    Event<bool> OnVisibleChanged;

    bool CanShow(BannerPlacements placement) const;
    // Only remembers the placement.
    void Create(BannerPlacements placement) { _placement = placement; }

    // False when the gates or an open dialog forbid it.
    Task<bool> ShowAsync(BannerPlacements placement, bool isIgnoreDialogs);
    void Show(BannerPlacements placement, bool isIgnoreDialogs) { ShowAsync(placement, isIgnoreDialogs); }
    // Again, where it was last.
    void Show() override { ShowAsync(_placement, false); }
    Task<> HideAsync();
    void Hide() override { HideAsync(); }

    // Notices a picture that comes late, and "no ads".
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
