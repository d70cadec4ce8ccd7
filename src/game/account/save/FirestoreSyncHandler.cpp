#include "game/account/save/FirestoreSyncHandler.h"

#include "base/container/Container.h"
#include "base/random/Guid.h"
#include "bi/BiEvents.h"
#include "bi/IBiAnalytics.h"
#include "game/account/AccountPlayerSettings.h"
#include "game/account/CloudFailures.h"
#include "game/account/FirestoreProvider.h"
#include "game/account/save/AccountBelongings.h"
#include "game/account/save/CompareGames.h"
#include "game/account/save/FirestoreGameStateDocument.h"
#include "game/account/save/UnsavedProgress.h"
#include "game/analytics/AppAnalytics.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/analytics/providers/UserDeviceAnalytics.h"
#include "game/progress/DailySessionCounterService.h"
#include "game/progress/PlayerProgressSettings.h"
#include "kit/player/PlayerSettings.h"
#include "kit/texts/languages/LocaleNames.h"
#include "kit/texts/LocalizationUtils.h"

namespace
{
// Limits the list of devices, which would otherwise grow with every installation.
constexpr size_t MaxDevices = 20;

// Leaves out levels in languages that this version cannot restore. Counting them would keep the copy ahead forever, and
// each start would undo what was played since the last save. A device without progress has nothing to lose.
int64_t LevelsToCompare(const FirestoreGameStateDocument& copy, const GeneralSettingsSnapshot& local)
{
    int64_t levels = copy.GetScore();
    if (copy.GeneralSettings && local.GetScore() > 0)
        for (const auto& [locale, count] : copy.GeneralSettings->Levels)
            if (!local.Levels.Find(locale))
                levels -= count;
    return levels;
}

// Stars are included because daily levels earn no points.
int PointsAndStars(const PlayerProgressSnapshot& progress)
{
    int sum = progress.Raiting.RatingScore;
    for (const auto& [locale, state] : progress.Progress)
        sum += state.StarsCollected;
    return sum;
}

// The value of coins and items together, in coins at current prices.
double CoinsAndItems(
    const GeneralSettingsSnapshot& general, const InventorySnapshot& items, const BiAnalyticsHelper& bi)
{
    double coins = general.Coins;
    for (const auto& [name, count] : items)
        if (const std::optional<ItemType> type = TryParseEnum<ItemType>(name))
            coins += bi.ConvertItemsToValueInCoins(*type, count);
    return coins;
}
}

FirestoreSyncHandler::FirestoreSyncHandler(
    FirestoreProvider& firestoreProvider, PlayerSettings& player, AccountPlayerSettings& account,
    PurchasesPlayerSettings& purchases, UnsavedProgress& unsaved, AppAnalytics& analytics, Bi::IBiAnalytics& bi,
    Container& services)
    : _firestoreProvider(firestoreProvider),
      _player(player),
      _account(account),
      _purchases(purchases),
      _unsaved(unsaved),
      _analytics(analytics),
      _bi(bi),
      _services(services),
      _snapshotProvider(services)
{
    firestoreProvider.AuthController().OnAuthenticate.Add(this, &FirestoreSyncHandler::UnbindDocument);
}

void FirestoreSyncHandler::Initialize()
{
    UnbindDocument();
    const std::string& user = _firestoreProvider.UserDocumentId();
    _knownRevision = _account.CopyAccount == user ? _account.CopyRevision.Get() : 0;
    _document = _firestoreProvider.FirestoreController().Bind<FirestoreGameStateDocument>("users/" + user);
    _document->Subscribe();
}

void FirestoreSyncHandler::UnbindDocument()
{
    // A pending request may keep the document alive, and it must not listen any longer when the next user signs in.
    if (_document)
        _document->Unsubscribe();
    _document.reset();
}

bool FirestoreSyncHandler::IsDocumentReady() const
{
    const DocumentReadState state = _document ? _document->ReadState() : DocumentReadState::NotRead;
    return state == DocumentReadState::Found || state == DocumentReadState::Missing;
}

// Each request keeps its document alive, because a new load may replace _document in the meantime.
Task<bool> FirestoreSyncHandler::RequestLoad()
{
    const auto document = _document;
    try
    {
        co_await document->Read();
    }
    catch (const std::exception&)
    {
        LogCloudFailure(std::current_exception());
        // Otherwise the copy could still arrive, and nobody would compare it with this game.
        if (document == _document)
            UnbindDocument();
        co_return false;
    }
    co_return IsDocumentReady() && document == _document;
}

bool FirestoreSyncHandler::IsOtherAccount() const
{
    const std::string known = _account.CopyAccount;
    return !known.empty() && known != _firestoreProvider.UserDocumentId();
}

std::string FirestoreSyncHandler::OwnSaveId() const
{
    const std::string* id = _document->Saves.Find(_services.Get<UserDeviceAnalytics>().AppmetricaDeviceId);
    return id ? *id : "";
}

void FirestoreSyncHandler::RememberCopy()
{
    RememberRevision(_document->Revision());
    _account.CopyLevels = _document->GetScore();
}

void FirestoreSyncHandler::RememberRevision(int64_t revision)
{
    _account.CopyAccount = _firestoreProvider.UserDocumentId();
    _account.CopyRevision = _knownRevision = revision;
    _account.CopySaveId = OwnSaveId();
}

bool FirestoreSyncHandler::HasCopyChanged() const
{
    return _document->Revision() != _knownRevision;
}

bool FirestoreSyncHandler::HasForceLoadMark() const
{
    return _document->ForceLoad;
}

bool FirestoreSyncHandler::HasUnsaved() const
{
    return _unsaved.HasAny() || IsCopyRolledBack();
}

bool FirestoreSyncHandler::IsCopyRolledBack() const
{
    return _knownRevision != 0 && !OwnSaveId().empty() && OwnSaveId() < _account.CopySaveId.Get();
}

// Checks whether an unanswered save has arrived after all. Another device may already have continued from it.
void FirestoreSyncHandler::CheckSentSave()
{
    const auto& saves = _document->Saves;
    const auto sent = std::ranges::find(saves, _unsaved.SentSaveId(), [](const auto& save) { return save.second; });
    if (sent == saves.end())
        return;
    _unsaved.OnArrived();
    if (sent + 1 == saves.end() && _document->Revision() == _knownRevision + 1)
        RememberRevision(_document->Revision());
}

bool FirestoreSyncHandler::IsCopyRicher(const GeneralSettingsSnapshot& local) const
{
    const int points = PointsAndStars(_services.Get<PlayerProgressSettings>().GetSnapshot(false, ""));
    const int copyPoints = PointsAndStars(_document->PlayerProgress.value_or(PlayerProgressSnapshot()));
    if (copyPoints != points)
        return copyPoints > points;
    const auto& bi = _services.Get<BiAnalyticsHelper>();
    const InventorySnapshot items = _services.Get<InventoryPlayerSettings>().GetSnapshot();
    return CoinsAndItems(
               _document->GeneralSettings.value_or(GeneralSettingsSnapshot()), _document->Inventory.value_or(items),
               bi) > CoinsAndItems(local, items, bi);
}

CopyVerdict FirestoreSyncHandler::Compare()
{
    CheckSentSave();
    const GeneralSettingsSnapshot local = _player.GetSnapshot();
    return CompareGames(
        {.Levels = local.GetScore(),
         .CopyLevels = LevelsToCompare(*_document, local),
         .CopyRevision = _document->Revision(),
         .KnownRevision = _knownRevision,
         .HasUnsaved = HasUnsaved(),
         .HasOnlyGift = _unsaved.IsOnlyGift() && !IsCopyRolledBack(),
         .IsKeptElsewhere = IsOtherAccount() && local.GetScore() - _account.CopyLevels <= _document->GetScore(),
         .IsCopyRicher = IsCopyRicher(local),
         .IsCopyThere = _document->ReadState() != DocumentReadState::Missing,
         .IsCopyForced = _document->ForceLoad,
         .IsCopyFromCarefulVersion = _document->Purchases.has_value()});
}

bool FirestoreSyncHandler::KeepGame()
{
    const bool isAnyNew = AccountBelongings(_services, IsOtherAccount()).MergeCopy(*_document, false);
    RememberCopy();
    return isAnyNew;
}

bool FirestoreSyncHandler::TakeCopy()
{
    // After a sleep the game may not have noticed the new day. It would start that day once more after the restore.
    _services.Get<DailySessionCounterService>().CheckIfDateChanged();
    const AccountBelongings belongings(_services, IsOtherAccount());
    const int levelBefore = _player.TotalLevelId;
    _analytics.TrackProgressRestoreEvent(false);
    _analytics.TrackEventProgressRestored();
    if (IsOtherAccount())
        _snapshotProvider.ForgetMergedData();
    _snapshotProvider.SetSnapshot(*_document);
    if (Bi::BiEvents* events = _bi.Events())
        events->SendProgressRestored(_document->AppsflyerId, _document->DeviceID, levelBefore);
    const bool isAnyNew = belongings.MergeCopy(*_document, true);
    if (_knownRevision == 0)
        SwitchToPlayedLanguage();
    RememberCopy();
    _unsaved.Clear();
    return isAnyNew;
}

void FirestoreSyncHandler::SwitchToPlayedLanguage()
{
    const auto levels = [this](std::string_view locale) { return _player.TotalLevelId.In(locale).Get(); };
    const std::string_view played = *std::ranges::max_element(LocaleNames, {}, levels);
    if (_player.TotalLevelId == 0 && levels(played) > 0)
        _services.Get<LocalizationUtils>().SetLocaleName(std::string(played));
}

Task<> FirestoreSyncHandler::RequestSave()
{
    const auto document = _document;
    // The last save was never answered. It may have arrived, and another device may have continued from it.
    if (!_unsaved.SentSaveId().empty())
        co_await document->Read();
    if (document != _document || HasCopyChanged())
        co_return;
    FirestoreGameStateDocument game;
    _snapshotProvider.GetSnapshot(game);
    game.Saves = document->Saves;
    game.Saves.Remove(game.DeviceID);
    if (game.Saves.Count() == MaxDevices)
        game.Saves.Remove(game.Saves.begin()->first);
    _unsaved.OnSent(game.Saves.Add(game.DeviceID, game.SaveTime.Text() + " " + NewPlainGuid()));
    const std::optional<int64_t> revision = co_await document->SaveIfUnchanged(_knownRevision, game);
    if (!revision || !IsDocumentReady() || document != _document)
        co_return;
    _purchases.MarkSaved(*game.Purchases);
    RememberRevision(*revision);
    _account.CopyLevels = game.GetScore();
    _unsaved.OnArrived();
}

Task<> FirestoreSyncHandler::RequestUpdate()
{
    const auto document = _document;
    Json fields = Json::Object();
    fields.Set(FirestoreGameStateDocument::ForceLoadFieldName, false);
    fields.Set(FirestoreGameStateDocument::NoAdsFieldName, _player.NoAds());
    const std::optional<int64_t> revision = co_await document->UpdateFields(std::move(fields), _knownRevision);
    if (revision && document == _document)
        RememberRevision(*revision);
}

Task<> FirestoreSyncHandler::RequestDelete()
{
    // The last load may have failed.
    if (!_document)
        Initialize();
    const auto document = _document;
    co_await document->Delete();
}
