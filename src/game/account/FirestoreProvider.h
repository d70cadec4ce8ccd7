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

    // Never, when the cloud has failed its check at the start.
    bool IsInitialize() const { return _isInitialize; }
    IAuthController& AuthController() const { return *_authController; }
    ::FirestoreController& FirestoreController() { return _firestoreController; }

    // Both answer from the first frame on, with what the last run has left.
    bool IsAccountLinked() const { return _authController->IsAuthenticate() && !_authController->IsAnonymous(); }
    const std::string& UserDocumentId() const { return _authController->GetUserId(); }
    // What the reports name as the cloud's id. Nobody sets it.
    std::string AnalyticsUserId;

    // One operation at a time: another one meanwhile is false, as is every failure. Signing in waits for a network.
    Task<bool> SignIn();
    Task<bool> SignOut();
    // The one operation that ends by itself within seconds.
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
    // Nothing when the task has failed.
    Task<std::optional<bool>> RunAlone(Operation operation, Task<bool> authTask);
    bool IsFree() const { return _isInitialize && _operation == Operation::None; }

    InternetConnectionInfoService& _internetConnectionInfoService;
    Bi::IBiAnalytics& _bi;
    const std::unique_ptr<IAuthController> _authController;
    ::FirestoreController _firestoreController;
    bool _isInitialize = false;
    Operation _operation = Operation::None;
    bool _isKeepingUser = false;
};
