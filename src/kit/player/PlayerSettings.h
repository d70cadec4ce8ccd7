#pragma once

#include "kit/player/GeneralSettingsSnapshot.h"
#include "kit/player/PacksConfig.h"
#include "kit/player/Saved.h"

#include <string>

class AppAnalytics;
class GlobalEventManager;

// What many rooms know of the player: coins, main levels, what is open, what was bought. A value that serves one room
// belongs to that room's own settings; a line here compiles half of the game anew.
class PlayerSettings : public BasePlayerSettings
{
public:
    PlayerSettings(Preferences& preferences, const PacksConfig& packs, AppAnalytics& analytics);

    // The main level that the player has reached, counted from 0.
    Saved<int, SavedForm::Level> TotalLevelId{this, PerLocale{"_l_TotalLevelId_"}};
    int PackId() const;
    int LevelInPackId() const;
    Saved<std::string> BoardState{this, PerLocale{"_BoardState"}};

    // What has been unlocked or explained. The key is the name of the element.
    Saved<bool> IsGameElementUnLock(const std::string& key);
    Saved<bool> IsGameElementTutorialShown(const std::string& key);
    Saved<bool> IsGameElementTutorialShown(const std::string& key, const std::string& locale);

    // Features spend and grant coins with TryChangeCoinsCount; only a restore writes the balance itself.
    Saved<int, SavedForm::Protected> CoinsCount{this, "_CoinsAmount"};
    // False and no change when the player has too few coins. BiAnalyticsHelper makes the parameters.
    bool TryChangeCoinsCount(int delta, const Json& parameters);
    Saved<bool> IsWelcomeGiftCollected{this, "_IsWelcomeGiftCollected"};

    bool NoAds() const { return _noAds; }
    void SetNoAds(bool value);

    Saved<int, SavedForm::Protected> StoreRewardedShowCount(const std::string& bundleName);
    // Purchases of one offer and of all.
    Saved<int> IAPCount(const std::string& offerId);
    Saved<int> IAPTotalCount{this, "_IAPTotalCount"};
    void IncreaseIAPCount(const std::string& offerId, int delta);
    // The offer can be bought again; the count of all stays.
    void ResetIAPCount(const std::string& offerId) { IAPCount(offerId) = 0; }

    // The packed version that wrote the saved data.
    Saved<int> ApplicationVersion{this, "_ApplicationVersion"};
    Saved<int> ApplicationOpensCount{this, "_ApplicationOpensCount"};
    // Hours since 1970.
    Saved<int> InstallDate{this, "_InstallDate", -1};
    DateTime InstallDateTime() const;
    // The start of the game replaces an absent name by the language of the device.
    Saved<std::string> LocaleName{this, "_LocaleName", "en"};

    // Developer tools jump to another level with it.
    void SetupCheatLevel(int levelId, GlobalEventManager& events);

    GeneralSettingsSnapshot GetSnapshot() const;
    // A purchase of "no ads" survives a restore.
    void SetSnapshot(const GeneralSettingsSnapshot& snapshot);

private:
    const PacksConfig& _packs;
    AppAnalytics& _analytics;
    Saved<bool> _noAds{this, "_NoAds"};
};
