#include "game/account/save/FirestoreSyncHandler.h"

#include "bi/BiEvents.h"
#include "bi/IBiAnalytics.h"
#include "game/account/CloudFailures.h"
#include "game/account/FirestoreProvider.h"
#include "game/account/save/FirestoreGameStateDocument.h"
#include "game/analytics/AppAnalytics.h"
#include "kit/player/PlayerSettings.h"

FirestoreSyncHandler::FirestoreSyncHandler(
    FirestoreProvider& firestoreProvider, PlayerSettings& player, AppAnalytics& analytics, Bi::IBiAnalytics& bi,
    PurchasesPlayerSettings& purchases, Container& services)
    : _firestoreProvider(firestoreProvider),
      _player(player),
      _purchases(purchases),
      _analytics(analytics),
      _bi(bi),
      _snapshotProvider(services)
{
}

std::string FirestoreSyncHandler::UserSavePath() const
{
    return "users/" + _firestoreProvider.UserDocumentId();
}

void FirestoreSyncHandler::Initialize()
{
    _documentPath = UserSavePath();
    _document = _firestoreProvider.FirestoreController().Bind<FirestoreGameStateDocument>(_documentPath);
}

bool FirestoreSyncHandler::IsRead() const
{
    const DocumentReadState state = _document ? _document->ReadState() : DocumentReadState::NotRead;
    return (state == DocumentReadState::Found || state == DocumentReadState::Missing) &&
           _documentPath == UserSavePath();
}

bool FirestoreSyncHandler::IsDeleted() const
{
    return _document->ReadState() == DocumentReadState::Missing;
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
    }
    co_return document == _document&& IsRead();
}

Task<bool> FirestoreSyncHandler::RequestSave()
{
    if (!IsRead())
        co_return false;
    const auto document = _document;
    _snapshotProvider.GetSnapshot(*document);
    co_return co_await document->SaveIfUnchanged();
}

Task<> FirestoreSyncHandler::RequestDelete()
{
    const auto document = _document;
    if (!document)
        throw CloudError(CloudErrorCode::Unavailable, "The account has not been reached yet.");
    co_await document->Delete();
}

Task<> FirestoreSyncHandler::UpdateFields(Json fieldsMap)
{
    const auto document = _document;
    co_await document->UpdateFields(std::move(fieldsMap));
}

bool FirestoreSyncHandler::Keep()
{
    _snapshotProvider.TakeTournamentId(*_document);
    if (_document->GeneralSettings && _document->GeneralSettings->NoAds && !_player.NoAds())
        _player.SetNoAds(true);
    return _document->Purchases && _snapshotProvider.CreditPurchases(_purchases.Paid, *_document->Purchases);
}

bool FirestoreSyncHandler::Restore()
{
    const PurchasesSnapshot bought = _purchases.Paid;
    const int levelBefore = _player.TotalLevelId;
    _analytics.TrackProgressRestoreEvent(false);
    _analytics.TrackEventProgressRestored();
    _snapshotProvider.SetSnapshot(*_document);
    if (Bi::BiEvents* events = _bi.Events())
        events->SendProgressRestored(_document->AppsflyerId, _document->DeviceID, levelBefore);
    // A copy without this section comes from an earlier version, which may have counted them.
    return _document->Purchases && _snapshotProvider.CreditPurchases(*_document->Purchases, bought);
}
