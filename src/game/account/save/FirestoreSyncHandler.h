#pragma once

#include "base/tasks/Task.h"
#include "game/account/save/PrefsGameStateSnapshotProvider.h"

class AccountPlayerSettings;
class AppAnalytics;
class FirestoreProvider;
class PlayerSettings;
class PurchasesPlayerSettings;
class UnsavedProgress;
enum class CopyVerdict;
struct GeneralSettingsSnapshot;
namespace Bi
{
class IBiAnalytics;
}

// The document side of the cloud save. It knows on which state of the account's copy this game rests.
class FirestoreSyncHandler : public Object
{
public:
    FirestoreSyncHandler(
        FirestoreProvider& firestoreProvider, PlayerSettings& player, AccountPlayerSettings& account,
        PurchasesPlayerSettings& purchases, UnsavedProgress& unsaved, AppAnalytics& analytics, Bi::IBiAnalytics& bi,
        Container& services);
    ~FirestoreSyncHandler() override { Retire(); }

    // Binds a new document for the present user, and follows what other devices save there.
    void Initialize();
    // Nothing is compared or saved before the next load. Another user ends it, too.
    void Forget();
    // The cloud has said what the account holds, and that account is still signed in. Only then may the document be
    // compared or written.
    bool IsRead() const;
    // A failure is logged, and false.
    Task<bool> RequestLoad();

    // The copy is not the one on which this game rests.
    bool HasNews() const;
    // The copy lacks something that was done here.
    bool HasUnsaved() const;
    // It wants to be taken, also by the next device.
    bool IsForced() const;
    CopyVerdict Compare();
    // Both answer whether the account lacks something now. Taking the copy is reported.
    bool KeepGame();
    bool TakeCopy();

    // Nothing is written when another device has saved meanwhile.
    Task<> RequestSave();
    // Takes back the wish that the copy be taken, and notes "no ads" in it.
    Task<> RequestUpdate();
    Task<> RequestDelete();

private:
    bool IsOtherAccount() const;
    // The id of this device's last save in the copy.
    std::string OwnSave() const;
    bool IsPutBack() const;
    void FindSentSave();
    bool IsCopyRicher(const GeneralSettingsSnapshot& local) const;
    // A new device may begin in a language in which he has no levels, and his game would seem to be lost.
    void SpeakPlayedLanguage();
    // This game rests on the copy, and has the same goods.
    void NoteCopy();
    void NoteRevision(int64_t revision);

    FirestoreProvider& _firestoreProvider;
    PlayerSettings& _player;
    AccountPlayerSettings& _account;
    PurchasesPlayerSettings& _purchases;
    UnsavedProgress& _unsaved;
    AppAnalytics& _analytics;
    Bi::IBiAnalytics& _bi;
    Container& _services;
    const PrefsGameStateSnapshotProvider _snapshotProvider;
    std::shared_ptr<FirestoreGameStateDocument> _document;
    // Of the document: the one on which this game rests, as it is saved for the user. It is asked in every frame.
    int64_t _knownRevision = 0;
};
