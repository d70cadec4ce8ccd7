#include "game/account/FirestoreProvider.h"

#include "bi/IBiAnalytics.h"
#include "engine/frame/Wait.h"
#include "game/account/CloudFailures.h"
#include "game/account/signin/AuthController.h"
#include "kit/application/FirebaseProvider.h"
#include "services/device/InternetConnectionInfoService.h"

FirestoreProvider::FirestoreProvider(
    FirebaseProvider& firebase, InternetConnectionInfoService& connection, CloudAuth& auth, IAccountPicker& picker,
    CloudDocuments& database, Preferences& preferences, Clocks& clocks, Bi::IBiAnalytics& bi)
    : _internetConnectionInfoService(connection),
      _bi(bi),
      _authController(
          std::make_unique<::AuthController>(std::make_unique<GoogleLoginProvider>(picker), auth, preferences)),
      _firestoreController(database, clocks)
{
    AwaitFirebaseInitialized(firebase);
}

Task<> FirestoreProvider::AwaitFirebaseInitialized(FirebaseProvider& firebase)
{
    if (co_await firebase.WaitUntilInitializedAsync())
        Initialize();
}

void FirestoreProvider::Initialize()
{
    _authController->Initialize();
    _firestoreController.Initialize();
    _authController->OnAuthenticate.Add(this, &FirestoreProvider::OnAuthChange);
    _isInitialize = true;
    // Reports still name the account of the last run, which may have been on another server.
    _bi.SetFirestoreId(IsAccountLinked() ? UserDocumentId() : "");
}

void FirestoreProvider::OnAuthChange(bool isAuthenticate)
{
    if (!isAuthenticate)
        InitializeAnonymousUser();
}

// Keeps trying until somebody is signed in, with an account or anonymously.
Task<> FirestoreProvider::InitializeAnonymousUser()
{
    constexpr double secondsToNextTry = 30;
    if (std::exchange(_isInitializingUser, true))
        co_return;
    while (!_authController->IsAuthenticate())
    {
        co_await Wait::Until([this] { return IsFree() && _internetConnectionInfoService.IsConnected(); });
        if (_authController->IsAuthenticate())
            break;
        if (!co_await RunOperation(Operation::Anonymous, _authController->SignInAnonymous()))
            co_await Wait::RealSeconds(secondsToNextTry);
    }
    _isInitializingUser = false;
}

Task<bool> FirestoreProvider::SignIn()
{
    _isSignInCancelled = false;
    if (!IsFree())
        co_return false;
    const std::optional<bool> result = co_await RunOperation(Operation::Account, GetSignIn());
    _isSignInCancelled = result == false;
    if (result && IsAccountLinked())
        _bi.SetFirestoreId(UserDocumentId());
    co_return result.value_or(false);
}

Task<bool> FirestoreProvider::GetSignIn()
{
    if (!_internetConnectionInfoService.IsConnected())
        co_await Wait::Until([this] { return _internetConnectionInfoService.IsConnected(); });
    co_return co_await _authController->SignIn();
}

Task<bool> FirestoreProvider::SignOut()
{
    if (!IsFree())
        co_return false;
    const std::optional<bool> result = co_await RunOperation(Operation::Account, _authController->SignOut());
    if (result)
        _bi.SetFirestoreId("");
    co_return result.value_or(false);
}

Task<std::optional<bool>> FirestoreProvider::RunOperation(Operation operation, Task<bool> authTask)
{
    _operation = operation;
    std::optional<bool> result;
    try
    {
        result = co_await authTask;
    }
    catch (const std::exception&)
    {
        LogCloudFailure(std::current_exception());
    }
    _operation = Operation::None;
    co_return result;
}
