#pragma once

#include "kit/player/GeneralSettingsSnapshot.h"
#include "kit/player/PacksConfig.h"
#include "kit/player/Saved.h"

#include <string>

class AppAnalytics;
class GlobalEventManager;

// What many rooms need to know about the player: coins, main levels, unlocked elements, purchases. A value for a single
// room belongs to that room's own settings: every change here recompiles half of the game.
class PlayerSettings : public BasePlayerSettings
{
public:
    PlayerSettings(Preferences& preferences, const PacksConfig& packs, AppAnalytics& analytics);

    // The main level that the player has reached, counted from 0.
    Saved<int, SaveFormat::Level> TotalLevelId{this, PerLocale{"_l_TotalLevelId_"}};
    int PackId() const;
    int LevelInPackId() const;
    Saved<std::string> BoardState{this, PerLocale{"_BoardState"}};

    // Whether a game element has been unlocked or explained. The key is the element's name.
    Saved<bool> IsGameElementUnLock(const std::string& key);
    Saved<bool> IsGameElementTutorialShown(const std::string& key);
    Saved<bool> IsGameElementTutorialShown(const std::string& key, const std::string& locale);

    // Features spend and grant coins with TryChangeCoinsCount; only a restore writes the balance itself.
    Saved<int, SaveFormat::Protected> CoinsCount{this, "_CoinsAmount"};
    // Returns false and changes nothing if the player has too few coins. BiAnalyticsHelper creates the parameters.
    bool TryChangeCoinsCount(int delta, const Json& parameters);
    Saved<bool> IsWelcomeGiftCollected{this, "_IsWelcomeGiftCollected"};

    bool NoAds() const { return _noAds; }
    void SetNoAds(bool value);

    Saved<int, SaveFormat::Protected> StoreRewardedShowCount(const std::string& bundleName);
    // The number of purchases of one offer, and of all offers.
    Saved<int> IAPCount(const std::string& offerId);
    Saved<int> IAPTotalCount{this, "_IAPTotalCount"};
    void IncreaseIAPCount(const std::string& offerId, int delta);
    // Lets the player buy the offer again. The total count stays.
    void ResetIAPCount(const std::string& offerId) { IAPCount(offerId) = 0; }

    // The version that wrote the saved data, packed as in AppVersion.
    Saved<int> ApplicationVersion{this, "_ApplicationVersion"};
    Saved<int> ApplicationOpensCount{this, "_ApplicationOpensCount"};
    // Hours since 1970.
    Saved<int> InstallDate{this, "_InstallDate", -1};
    DateTime InstallDateTime() const;
    // If nothing is saved yet, the start of the game sets the language of the device.
    Saved<std::string> LocaleName{this, "_LocaleName", "en"};

    // For developer tools: jumps to another level.
    void SetupCheatLevel(int levelId, GlobalEventManager& events);

    GeneralSettingsSnapshot GetSnapshot() const;
    // Keeps a purchase of "no ads" even if the snapshot has none.
    void SetSnapshot(const GeneralSettingsSnapshot& snapshot);

private:
    const PacksConfig& _packs;
    AppAnalytics& _analytics;
    Saved<bool> _noAds{this, "_NoAds"};
};
