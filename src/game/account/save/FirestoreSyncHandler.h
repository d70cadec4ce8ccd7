#pragma once

#include "base/tasks/Task.h"
#include "game/account/save/PrefsGameStateSnapshotProvider.h"

class AppAnalytics;
class FirestoreProvider;
class PlayerSettings;
class PurchasesPlayerSettings;
namespace Bi
{
class IBiAnalytics;
}

// The document side of the cloud save.
class FirestoreSyncHandler : public Object
{
public:
    FirestoreSyncHandler(
        FirestoreProvider& firestoreProvider, PlayerSettings& player, AppAnalytics& analytics, Bi::IBiAnalytics& bi,
        PurchasesPlayerSettings& purchases, Container& services);
    ~FirestoreSyncHandler() override { Retire(); }

    std::string UserSavePath() const;
    // Binds a new document for the present user.
    void Initialize();
    // The next save needs a new load.
    void Forget() { _document.reset(); }
    // Null until then.
    const FirestoreGameStateDocument* Document() const { return _document.get(); }
    // The cloud has said what the account holds, and that account is still signed in. Only then may the document be
    // compared or written.
    bool IsRead() const;
    bool IsDeleted() const;

    // A failure is logged, and false.
    Task<bool> RequestLoad();
    // False, and nothing is written, when another device has saved since the document was read.
    Task<bool> RequestSave();
    // The game on this device stays; it takes over what was bought with money in the other copy.
    bool Keep();
    Task<> RequestDelete();
    Task<> UpdateFields(Json fieldsMap);
    // Applies the document to the player's data, and reports it.
    bool Restore();

private:
    FirestoreProvider& _firestoreProvider;
    PlayerSettings& _player;
    PurchasesPlayerSettings& _purchases;
    AppAnalytics& _analytics;
    Bi::IBiAnalytics& _bi;
    const PrefsGameStateSnapshotProvider _snapshotProvider;
    std::shared_ptr<FirestoreGameStateDocument> _document;
    std::string _documentPath;
};
