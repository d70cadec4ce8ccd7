#include "game/account/save/FirestoreSyncHandler.h"

#include "base/container/Container.h"
#include "bi/BiEvents.h"
#include "bi/IBiAnalytics.h"
#include "game/account/AccountPlayerSettings.h"
#include "game/account/CloudFailures.h"
#include "game/account/FirestoreProvider.h"
#include "game/account/save/AccountBelongings.h"
#include "game/account/save/CompareGames.h"
#include "game/account/save/FirestoreGameStateDocument.h"
#include "game/analytics/AppAnalytics.h"
#include "kit/player/PlayerSettings.h"
#include "kit/texts/languages/LocaleNames.h"

namespace
{
// Levels in a language that this game lacks cannot be restored. Counted, they would keep the copy ahead for ever, and
// each start would take back what was done since the last save. A device without progress has nothing to lose.
int64_t LevelsToCompare(const FirestoreGameStateDocument& copy, const GeneralSettingsSnapshot& local)
{
    int64_t levels = copy.GetScore();
    if (copy.GeneralSettings && local.GetScore() > 0)
        for (const auto& [locale, count] : copy.GeneralSettings->Levels)
            if (!local.Levels.Find(locale))
                levels -= count;
    return levels;
}
}

FirestoreSyncHandler::FirestoreSyncHandler(
    FirestoreProvider& firestoreProvider, PlayerSettings& player, AccountPlayerSettings& account,
    PurchasesPlayerSettings& purchases, AppAnalytics& analytics, Bi::IBiAnalytics& bi, Container& services)
    : _firestoreProvider(firestoreProvider),
      _player(player),
      _account(account),
      _purchases(purchases),
      _analytics(analytics),
      _bi(bi),
      _services(services),
      _snapshotProvider(services)
{
    firestoreProvider.AuthController().OnAuthenticate.Add(this, &FirestoreSyncHandler::Forget);
}

void FirestoreSyncHandler::Initialize()
{
    Forget();
    const std::string& user = _firestoreProvider.UserDocumentId();
    _knownRevision = _account.CopyAccount == user ? _account.CopyRevision.Get() : 0;
    _document = _firestoreProvider.FirestoreController().Bind<FirestoreGameStateDocument>("users/" + user);
    _document->Subscribe();
}

void FirestoreSyncHandler::Forget()
{
    // A request may hold it for a while, and the next user may not listen to it.
    if (_document)
        _document->Unsubscribe();
    _document.reset();
}

bool FirestoreSyncHandler::IsRead() const
{
    const DocumentReadState state = _document ? _document->ReadState() : DocumentReadState::NotRead;
    return state == DocumentReadState::Found || state == DocumentReadState::Missing;
}

// Each request holds its document, which a new load may replace meanwhile.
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
        co_return false;
    }
    co_return document == _document&& IsRead();
}

bool FirestoreSyncHandler::IsOtherAccount() const
{
    const std::string known = _account.CopyAccount;
    return !known.empty() && known != _firestoreProvider.UserDocumentId();
}

std::string FirestoreSyncHandler::Goods() const
{
    const auto& aquarium = _services.Get<AquariumPlayerSettings>();
    AquariumsSnapshot aquariums = aquarium.GetSnapshot();
    // Those of all languages: playing in another one is no gain.
    aquariums.Shells = 0;
    for (const std::string_view locale : LocaleNames)
        aquariums.Shells += aquarium.ShellsCount.In(locale);
    return std::to_string(_player.CoinsCount) + " " + _services.Get<InventoryPlayerSettings>().StoreInventoryState() +
           " " + WriteRecord(aquariums);
}

void FirestoreSyncHandler::NoteCopy(int64_t revision, const std::string& goods)
{
    _account.CopyAccount = _firestoreProvider.UserDocumentId();
    _account.CopyRevision = _knownRevision = revision;
    _account.CopyGoods = goods;
}

bool FirestoreSyncHandler::HasNews() const
{
    return _document->Revision() != _knownRevision;
}

bool FirestoreSyncHandler::HasUnsaved() const
{
    return _account.IsCopyBehind || _account.CopyGoods.Get() != Goods();
}

CopyVerdict FirestoreSyncHandler::Compare() const
{
    const GeneralSettingsSnapshot local = _player.GetSnapshot();
    return CompareGames(
        {.Levels = local.GetScore(),
         .CopyLevels = LevelsToCompare(*_document, local),
         .CopyRevision = _document->Revision(),
         .KnownRevision = _knownRevision,
         .HasUnsaved = HasUnsaved(),
         .IsCopyThere = _document->ReadState() != DocumentReadState::Missing,
         .IsCopyForced = _document->ForceLoad,
         .IsCopyCareful = _document->Purchases.has_value()});
}

bool FirestoreSyncHandler::KeepGame()
{
    const bool isAnyNew = AccountBelongings(_services, IsOtherAccount()).Unite(*_document, false);
    NoteCopy(_document->Revision(), Goods());
    return isAnyNew;
}

bool FirestoreSyncHandler::TakeCopy()
{
    const AccountBelongings belongings(_services, IsOtherAccount());
    const int levelBefore = _player.TotalLevelId;
    _analytics.TrackProgressRestoreEvent(false);
    _analytics.TrackEventProgressRestored();
    _snapshotProvider.SetSnapshot(*_document);
    if (Bi::BiEvents* events = _bi.Events())
        events->SendProgressRestored(_document->AppsflyerId, _document->DeviceID, levelBefore);
    const bool isAnyNew = belongings.Unite(*_document, true);
    NoteCopy(_document->Revision(), Goods());
    return isAnyNew;
}

Task<bool> FirestoreSyncHandler::RequestSave()
{
    const auto document = _document;
    _snapshotProvider.GetSnapshot(*document);
    const PurchasesSnapshot purchases = *document->Purchases;
    const std::string goods = Goods();
    const std::optional<int64_t> revision = co_await document->SaveOver(_knownRevision);
    if (!revision || !IsRead() || document != _document)
        co_return false;
    _purchases.NoteSaved(purchases);
    NoteCopy(*revision, goods);
    co_return true;
}

Task<> FirestoreSyncHandler::RequestUpdate()
{
    const auto document = _document;
    const int64_t taken = _knownRevision;
    Json fields = Json::Object();
    fields.Set(FirestoreGameStateDocument::ForceLoadFieldName, false);
    fields.Set(FirestoreGameStateDocument::NoAdsFieldName, _player.NoAds());
    const int64_t revision = co_await document->UpdateFields(std::move(fields));
    // Else another device has saved in between.
    if (revision == taken + 1 && _knownRevision == taken)
        _account.CopyRevision = _knownRevision = revision;
}

Task<> FirestoreSyncHandler::RequestDelete()
{
    const auto document = _document;
    if (!document)
        throw CloudError(CloudErrorCode::Unavailable, "The account has not been reached yet.");
    co_await document->Delete();
}
