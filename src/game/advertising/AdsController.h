#pragma once

#include "base/events/Event.h"
#include "base/tasks/Task.h"
#include "game/advertising/AdPlacements.h"
#include "kit/dialogs/DialogSurroundings.h"

// The banner at the lower edge. Nobody loads one yet.
class AdBannerController : public Object, public IDialogsBanner
{
public:
    // Screens make room for it.
    Event<bool> OnVisibleChanged;
    bool IsVisible() const { return _isVisible; }
    // Whether there is an advertisement that can be shown.
    void SetLoaded(bool isLoaded) { _isLoaded = isLoaded; }

    Task<> ShowAsync(BannerPlacements, bool /*isIgnoreDialogs*/)
    {
        Show();
        return Task<>::From();
    }
    void Show() override { SetVisible(_isLoaded); }
    void Show(BannerPlacements, bool /*isIgnoreDialogs*/) { Show(); }
    void Hide() override { SetVisible(false); }

private:
    void SetVisible(bool isVisible)
    {
        if (std::exchange(_isVisible, isVisible) != isVisible)
            OnVisibleChanged(isVisible);
    }

    bool _isLoaded = false;
    bool _isVisible = false;
};

// The game's way to advertisements.
class AdsController : public Object
{
public:
    explicit AdsController(AdBannerController& banner) : _banner(banner) {}

    AdBannerController& Banner() { return _banner; }

private:
    AdBannerController& _banner;
};
