#pragma once

#include "game/events/trading/CustomEventPlayerSettings.h"
#include "game/events/trading/CustomEventViewConfigs.h"

// The texts, colours and pictures of the current season: the same screens serve all seven.
class ICustomEventViewProvider
{
public:
    virtual ~ICustomEventViewProvider() = default;

    // Raised when any of the values below may have changed.
    Event<> Initialized;

    virtual std::string GetEventName() const = 0;
    virtual std::string GetEventStartDescription() const = 0;
    virtual Color GetStartChestCircleColor() const = 0;
    virtual std::string GetTierSprite(CustomEventTier tier) const = 0;
    virtual std::string GetPreviewArt() const = 0;
    virtual std::string GetDialogArt() const = 0;
    virtual std::string GetIcon() const = 0;
    // Empty when there is none.
    virtual std::string GetIconByType(CustomEventType type) const = 0;
    virtual std::string GetHideElement() const = 0;
    virtual std::string GetOpenParticles() const = 0;
};

// Uses the looks that ship with the game, for the saved season.
class CustomEventViewProviderLocal : public Object, public ICustomEventViewProvider
{
public:
    CustomEventViewProviderLocal(const CustomEventPlayerSettings& settings, const LocalizationUtils& texts)
        : _settings(settings),
          _texts(texts)
    {
    }

    std::string GetEventName() const override { return CurrentDialogs().GetLocalizedEventName(_texts); }
    std::string GetEventStartDescription() const override
    {
        return CurrentDialogs().GetLocalizedStartEventDescription(_texts);
    }
    Color GetStartChestCircleColor() const override { return CurrentDialogs().StartEventChestCircleColor; }
    std::string GetTierSprite(CustomEventTier tier) const override { return CurrentItems().GetTierSprite(tier); }
    std::string GetPreviewArt() const override { return CurrentDialogs().StartDialogArt; }
    std::string GetDialogArt() const override { return CurrentDialogs().TradeDialogArt; }
    std::string GetIcon() const override { return CurrentDialogs().EventButtonArt; }
    std::string GetIconByType(CustomEventType type) const override;
    std::string GetHideElement() const override { return CurrentItems().HideItemSprite; }
    std::string GetOpenParticles() const override { return CurrentItems().ParticleSprite; }

private:
    // Developer tools can open a dialog before the first event has started; it then uses the summer look.
    CustomEventType Season() const { return std::max(_settings.CurrentCustomEvent(), CustomEventType::SummerParadise); }
    CustomEventDialogViewData CurrentDialogs() const
    {
        return CustomEventViewConfigLocal::TrtGetDialogsByType(Season()).value();
    }
    CustomEventItemsViewData CurrentItems() const
    {
        return CustomEventViewConfigLocal::TrtGetItemsByType(Season()).value();
    }

    const CustomEventPlayerSettings& _settings;
    const LocalizationUtils& _texts;
};

// Uses the view configuration. A running event keeps the one with which it started.
class CustomEventViewProviderRemote : public Object, public ICustomEventViewProvider
{
public:
    CustomEventViewProviderRemote(
        CustomEventViewRemoteConfig& document, CustomEventPlayerSettings& settings, const LocalizationUtils& texts);

    std::string GetEventName() const override;
    std::string GetEventStartDescription() const override;
    Color GetStartChestCircleColor() const override
    {
        return CustomEventViewConfigRemote::GetStartChestCircleColor(_config.EventKey);
    }
    std::string GetTierSprite(CustomEventTier tier) const override { return Picture(_config.GetTierSpriteName(tier)); }
    std::string GetPreviewArt() const override { return Picture(_config.PreviewArtKey); }
    std::string GetDialogArt() const override { return Picture(_config.DialogArtKey); }
    std::string GetIcon() const override { return CustomEventViewConfigRemote::GetIcon(_config.IconKey); }
    std::string GetIconByType(CustomEventType) const override { return GetIcon(); }
    std::string GetHideElement() const override { return Picture(_config.HideElementKey); }
    std::string GetOpenParticles() const override { return Picture(_config.ParticlesKey); }

private:
    static std::string Picture(const std::string& key) { return CustomEventViewConfigRemote::GetPicture(key); }
    void InitializeConfig(const CustomEventViewConfig& current);

    CustomEventPlayerSettings& _settings;
    const LocalizationUtils& _texts;
    CustomEventViewConfig _config;
};
