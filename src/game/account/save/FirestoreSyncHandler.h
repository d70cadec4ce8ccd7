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

// Reads, compares and writes the account's copy of the game, and knows the revision that was last synced.
class FirestoreSyncHandler : public Object
{
public:
    FirestoreSyncHandler(
        FirestoreProvider& firestoreProvider, PlayerSettings& player, AccountPlayerSettings& account,
        PurchasesPlayerSettings& purchases, UnsavedProgress& unsaved, AppAnalytics& analytics, Bi::IBiAnalytics& bi,
        Container& services);
    ~FirestoreSyncHandler() override { Retire(); }

    // Binds the document of the current user and listens for saves from other devices.
    void Initialize();
    // Drops the document, so nothing is compared or saved until the next load. Also happens when the user changes.
    void UnbindDocument();
    // Whether the document was read, or found to be missing, and its account is still signed in. Only then may the
    // document be compared or written.
    bool IsDocumentReady() const;
    // Logs a failure and returns false.
    Task<bool> RequestLoad();

    // The copy has changed since this game was last synced with it.
    bool HasCopyChanged() const;
    // This game has progress that the copy lacks.
    bool HasUnsaved() const;
    // The copy still has the ForceLoad mark, so the next device would take it as well.
    bool HasForceLoadMark() const;
    CopyVerdict Compare();
    // Both return whether the account now needs a save. TakeCopy also sends reports.
    bool KeepGame();
    bool TakeCopy();

    // Nothing is written when another device has saved meanwhile.
    Task<> RequestSave();
    // Clears the ForceLoad mark of the copy, and writes whether the player has bought "no ads".
    Task<> RequestUpdate();
    Task<> RequestDelete();

private:
    bool IsOtherAccount() const;
    // The id of this device's last save in the copy.
    std::string OwnSaveId() const;
    bool IsCopyRolledBack() const;
    void CheckSentSave();
    bool IsCopyRicher(const GeneralSettingsSnapshot& local) const;
    // If the current language has no levels, switches to the one with the most. Otherwise, all would seem lost on a new
    // device.
    void SwitchToPlayedLanguage();
    // Remembers the revision and the levels of the copy as the state that this game was last synced with.
    void RememberCopy();
    void RememberRevision(int64_t revision);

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
    // The revision that this game was last synced with, or 0. Cached here because it is read in every frame.
    int64_t _knownRevision = 0;
};
