#pragma once

#include "game/analytics/attribution/IConversionDataProvider.h"
#include "kit/player/PlayerSettings.h"

// What is known about where the player came from lies with the player's data.
class ConversionDataInfoStorageProvider : public Object, public IConversionDataInfoStorageProvider
{
public:
    explicit ConversionDataInfoStorageProvider(PlayerSettings& player) : _player(player) {}

    std::string AfConversionData() const override { return _player.SavedAfConversionData; }
    void SetAfConversionData(const std::string& data) override { _player.SavedAfConversionData = data; }
    std::string AfMediaSource() const override { return _player.SavedAfMediaSource; }
    void SetAfMediaSource(const std::string& source) override { _player.SavedAfMediaSource = source; }
    std::string AppliedMediaSource() const override { return _player.MediaSource; }
    std::string AppliedCampaign() const override { return _player.Campaign; }
    std::string AppliedAgency() const override { return _player.Agency; }

private:
    PlayerSettings& _player;
};
