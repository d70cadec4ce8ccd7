#pragma once

#include "game/analytics/AnalyticsPlayerSettings.h"
#include "game/analytics/attribution/IConversionDataProvider.h"

// Stores what is known about the player's origin in the saved data of the player.
class ConversionDataInfoStorageProvider : public Object, public IConversionDataInfoStorageProvider
{
public:
    explicit ConversionDataInfoStorageProvider(AnalyticsPlayerSettings& settings) : _settings(settings) {}

    std::string AfConversionData() const override { return _settings.SavedAfConversionData; }
    void SetAfConversionData(const std::string& data) override { _settings.SavedAfConversionData = data; }
    std::string AfMediaSource() const override { return _settings.SavedAfMediaSource; }
    void SetAfMediaSource(const std::string& source) override { _settings.SavedAfMediaSource = source; }
    std::string AppliedMediaSource() const override { return _settings.MediaSource; }
    std::string AppliedCampaign() const override { return _settings.Campaign; }
    std::string AppliedAgency() const override { return _settings.Agency; }

private:
    AnalyticsPlayerSettings& _settings;
};
