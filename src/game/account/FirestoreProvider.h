#pragma once

#include "game/account/documents/FirestoreController.h"
#include "game/account/signin/IAuthController.h"

class CloudAuth;
class FirebaseProvider;
class IAccountPicker;
class InternetConnectionInfoService;
class Preferences;
namespace Bi
{
class IBiAnalytics;
}

// The player's account in the cloud, for every feature that keeps something there. While the device is online somebody
// is always signed in, anonymously if need be.
class FirestoreProvider : public Object
{
public:
    FirestoreProvider(
        FirebaseProvider& firebase, InternetConnectionInfoService& connection, CloudAuth& auth, IAccountPicker& picker,
        CloudDocuments& database, Preferences& preferences, Clocks& clocks, Bi::IBiAnalytics& bi);
    ~FirestoreProvider() override { Retire(); }

    // Stays false if the cloud failed its check at start-up.
    bool IsInitialize() const { return _isInitialize; }
    IAuthController& AuthController() const { return *_authController; }
    ::FirestoreController& FirestoreController() { return _firestoreController; }

    // Both work from the first frame on, with what the last run has saved.
    bool IsAccountLinked() const { return _authController->IsAuthenticate() && !_authController->IsAnonymous(); }
    const std::string& UserDocumentId() const { return _authController->GetUserId(); }
    // Unused.
    std::string AnalyticsUserId;

    // Both return false after a failure, and while another operation is running. SignIn waits for a connection.
    Task<bool> SignIn();
    Task<bool> SignOut();
    // Whether the last SignIn has failed only because the player has closed the sheet.
    bool IsSignInCancelled() const { return _isSignInCancelled; }
    // Worth waiting for: unlike signing in to an account, it ends within seconds without the player.
    bool IsSigningInAnonymously() const { return _operation == Operation::Anonymous; }

private:
    enum class Operation
    {
        None,
        Anonymous,
        Account
    };

    Task<> AwaitFirebaseInitialized(FirebaseProvider& firebase);
    void Initialize();
    void OnAuthChange(bool isAuthenticate);
    Task<> InitializeAnonymousUser();
    Task<bool> GetSignIn();
    // Returns nothing if the task fails.
    Task<std::optional<bool>> RunOperation(Operation operation, Task<bool> authTask);
    bool IsFree() const { return _isInitialize && _operation == Operation::None; }

    InternetConnectionInfoService& _internetConnectionInfoService;
    Bi::IBiAnalytics& _bi;
    const std::unique_ptr<IAuthController> _authController;
    ::FirestoreController _firestoreController;
    bool _isInitialize = false;
    Operation _operation = Operation::None;
    bool _isInitializingUser = false;
    bool _isSignInCancelled = false;
};
