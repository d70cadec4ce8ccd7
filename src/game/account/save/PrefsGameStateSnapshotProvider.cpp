#include "game/account/save/PrefsGameStateSnapshotProvider.h"

#include "game/account/save/FirestoreGameStateDocument.h"
#include "game/analytics/providers/UserDeviceAnalytics.h"
#include "game/events/machine/EventMechanicsPlayerSettings.h"
#include "game/levels/LevelsPlayerSettings.h"
#include "game/profile/ProfilePlayerSettings.h"
#include "game/profile/UserProfileProvider.h"
#include "game/progress/PlayerProgressSettings.h"
#include "game/store/shop/gift/ShopGiftPlayerSettings.h"
#include "kit/config/RemoteConfigService.h"
#include "kit/player/PlayerSettings.h"
#include "services/analytics/Attribution.h"
#include "services/device/SystemLanguage.h"

namespace
{
using TutorialFlags = TutorialsSnapshot::Flags TutorialsSnapshot::*;

constexpr std::pair<TutorialFlags, const char*> GameElementTutorials[] = {
    {&TutorialsSnapshot::AquariumUnlocked, "Aquarium"},
    {&TutorialsSnapshot::ShopGiftUnlocked, "ShopGift"},
    {&TutorialsSnapshot::MoneyBoxUnlocked, "MoneyBox"},
    {&TutorialsSnapshot::DailyLevelUnlocked, "Ruvuvovod"},
    {&TutorialsSnapshot::DictionaryUnlocked, "Dictionary"},
    {&TutorialsSnapshot::CrosswordUnlocked, "DepthSecrets"},
    {&TutorialsSnapshot::DailyBonusUnlocked, "DailyBonus"},
    {&TutorialsSnapshot::Hint_1Unlocked, "SeaHorse"},
    {&TutorialsSnapshot::Hint_2Unlocked, "Jellyfish"},
    {&TutorialsSnapshot::Hint_3Unlocked, "Crab"},
    {&TutorialsSnapshot::Hint_4Unlocked, "StarDayDailyMechanic"},
    {&TutorialsSnapshot::QuestsUnlocked, "Quests"},
    {&TutorialsSnapshot::RouletteUnlocked, "Roulette"},
};

constexpr std::pair<TutorialFlags, EventMechanicType> EventTutorials[] = {
    {&TutorialsSnapshot::StarWordUnlocked, EventMechanicType::StarWord},
    {&TutorialsSnapshot::RedStarUnlocked, EventMechanicType::RedStar},
    {&TutorialsSnapshot::OctopusUnlocked, EventMechanicType::Octopus},
    {&TutorialsSnapshot::TwoFishesUnlocked, EventMechanicType::TwoFishes},
};

bool GetTutorialElement(const TutorialsSnapshot::Flags& flags, const std::string& locale)
{
    const bool* flag = flags.Find(locale);
    return flag && *flag;
}

std::array<Saved<bool>*, 3> AquariumTutorials(AquariumPlayerSettings& aquarium)
{
    return {
        &aquarium.IsAquariumTutorialShown, &aquarium.IsAquariumBuyTutorialShown,
        &aquarium.IsAquariumUnlockedTutorialShown};
}
}

void PrefsGameStateSnapshotProvider::GetSnapshot(FirestoreGameStateDocument& document) const
{
    document.SaveTime = _services.Get<MyDtTime>().UtcNow();
    document.ForceLoad = false;
    document.DeviceID = _services.Get<UserDeviceAnalytics>().AppmetricaDeviceId;
    Guarded("attribution id", [&] { document.AppsflyerId = _services.Get<IAttribution>().AttributionId(); });

    // Reading the profile generates the player's name if there is none yet.
    _services.Get<IUserProfileProvider>().GetUserProfile();
    document.Team = _services.Get<TeamsPlayerSettings>().GetSnapshot();
    document.Profile = _services.Get<ProfilePlayerSettings>().GetSnapshot();
    document.GeneralSettings = _services.Get<PlayerSettings>().GetSnapshot();
    document.Inventory = _services.Get<InventoryPlayerSettings>().GetSnapshot();
    document.Aquariums = _services.Get<AquariumPlayerSettings>().GetSnapshot();
    document.Collection = _services.Get<CollectionsPlayerSettings>().GetSnapshot();
    document.DailyLevel = _services.Get<DailyLevelPlayerSettings>().GetSnapshot();
    document.Calendar = _services.Get<CalendarRewardPlayerSettings>().GetSnapshot();
    document.PlayerProgress = _services.Get<PlayerProgressSettings>().GetSnapshot(
        _services.Get<RemoteConfigService>().IsRaitingParticipant(),
        SystemLanguageName(_services.Get<Device>().Language));
    document.Quests = _services.Get<QuestsPlayerSettings>().GetSnapshot();
    document.AnalyticsSettings = _services.Get<AnalyticsPlayerSettings>().GetSnapshot();
    document.DepthSecrets = _services.Get<DepthSecretsPlayerSettings>().GetSnapshot();
    document.Tournamnet = _services.Get<TournamentPlayerSettings>().GetSnapshot();
    document.Tutorials = GetTutorialsSnapshot();
    document.Purchases = _services.Get<PurchasesPlayerSettings>().Paid.Get();
}

template <class Settings, class Section, class... Rest>
void PrefsGameStateSnapshotProvider::Apply(const std::optional<Section>& section, const Rest&... rest) const
{
    if (section)
        Guarded(TypeName<Settings>(), [&] { _services.Get<Settings>().SetSnapshot(*section, rest...); });
}

void PrefsGameStateSnapshotProvider::ForgetMergedData() const
{
    auto& progress = _services.Get<PlayerProgressSettings>();
    for (const std::string_view locale : LocaleNames)
    {
        progress.WordsFound.In(locale).Delete();
        progress.BonusWordsFound.In(locale).Delete();
        progress.RuvuvovodStarsCollected.In(locale).Delete();
        _services.Get<DepthSecretsPlayerSettings>().CurrentLevelId.In(locale) = -1;
    }
    progress.RatingMonthScore = 0;
    _services.Get<QuestsPlayerSettings>().CompleteQuests = std::vector<std::string>();
    _services.Get<DailyLevelPlayerSettings>().DeleteCalendars();
}

// Where no board is left after a restore, the current level counts as not opened yet.
void PrefsGameStateSnapshotProvider::ForgetOpenedLevels() const
{
    for (const std::string_view locale : LocaleNames)
        if (_services.Get<PlayerSettings>().BoardState.In(locale).Get().empty())
            _services.Get<LevelsPlayerSettings>().IsLevelOpened.In(locale).Delete();
}

void PrefsGameStateSnapshotProvider::SetSnapshot(const FirestoreGameStateDocument& document) const
{
    Apply<TeamsPlayerSettings>(document.Team);
    Apply<ProfilePlayerSettings>(document.Profile);
    Apply<PlayerSettings>(document.GeneralSettings);
    ForgetOpenedLevels();
    Apply<InventoryPlayerSettings>(document.Inventory);
    Apply<AquariumPlayerSettings>(document.Aquariums);
    Apply<CollectionsPlayerSettings>(document.Collection);
    Apply<DailyLevelPlayerSettings>(document.DailyLevel);
    Apply<CalendarRewardPlayerSettings>(document.Calendar);
    Apply<PlayerProgressSettings>(document.PlayerProgress, document.SaveTime.Local());
    Apply<QuestsPlayerSettings>(document.Quests);
    Apply<AnalyticsPlayerSettings>(document.AnalyticsSettings);
    Apply<DepthSecretsPlayerSettings>(document.DepthSecrets);
    Apply<TournamentPlayerSettings>(document.Tournamnet);
    if (document.Tutorials)
        Guarded("tutorials", [&] { SetTutorialSnapshot(*document.Tutorials); });
}

TutorialsSnapshot PrefsGameStateSnapshotProvider::GetTutorialsSnapshot() const
{
    auto& player = _services.Get<PlayerSettings>();
    auto& events = _services.Get<EventMechanicsPlayerSettings>();
    TutorialsSnapshot snapshot;
    for (const std::string_view name : LocaleNames)
    {
        const std::string locale(name);
        for (const auto& [flags, element] : GameElementTutorials)
            (snapshot.*flags).Add(locale, player.IsGameElementTutorialShown(element, locale).Get());
        snapshot.CrosswordDialog.Add(
            locale, _services.Get<DepthSecretsPlayerSettings>().IsNewGameModeDialogShown.In(locale).Get());
        for (const auto& [flags, type] : EventTutorials)
            (snapshot.*flags).Add(locale, events.IsTutorialShown(type, locale));
    }
    for (size_t i = 0; const Saved<bool>* flag : AquariumTutorials(_services.Get<AquariumPlayerSettings>()))
        snapshot.Aquariums[i++] = flag->Get();
    snapshot.QuestsDialog = _services.Get<QuestsPlayerSettings>().IsDialogTutorialShown;
    snapshot.FreeGift = _services.Get<ShopGiftPlayerSettings>().IsFreeGiftShopDialogTutorialShown;
    snapshot.DailyLevelButton = _services.Get<DailyLevelPlayerSettings>().IsDailyLevelTutorialShown;
    return snapshot;
}

void PrefsGameStateSnapshotProvider::SetTutorialSnapshot(const TutorialsSnapshot& snapshot) const
{
    auto& player = _services.Get<PlayerSettings>();
    auto& events = _services.Get<EventMechanicsPlayerSettings>();
    for (const std::string_view name : LocaleNames)
    {
        const std::string locale(name);
        for (const auto& [flags, element] : GameElementTutorials)
            player.IsGameElementTutorialShown(element, locale) = GetTutorialElement(snapshot.*flags, locale);
        _services.Get<DepthSecretsPlayerSettings>().IsNewGameModeDialogShown.In(locale) =
            GetTutorialElement(snapshot.CrosswordDialog, locale);
        for (const auto& [flags, type] : EventTutorials)
            events.SetTutorialShown(type, GetTutorialElement(snapshot.*flags, locale), locale);
    }
    const auto aquarium = AquariumTutorials(_services.Get<AquariumPlayerSettings>());
    for (size_t i = 0; i < std::min(aquarium.size(), snapshot.Aquariums.size()); ++i)
        aquarium[i]->Set(snapshot.Aquariums[i]);
    _services.Get<QuestsPlayerSettings>().IsDialogTutorialShown = snapshot.QuestsDialog;
    _services.Get<ShopGiftPlayerSettings>().IsFreeGiftShopDialogTutorialShown = snapshot.FreeGift;
    _services.Get<DailyLevelPlayerSettings>().IsDailyLevelTutorialShown = snapshot.DailyLevelButton;
}
