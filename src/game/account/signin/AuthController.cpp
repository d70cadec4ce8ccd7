#include "game/account/signin/AuthController.h"

#include "base/log/Dbg.h"
#include "engine/frame/Wait.h"
#include "game/account/CloudFailures.h"

namespace
{
std::string DescribeCloudUser(const std::optional<CloudUser>& user)
{
    if (!user)
        return "User is null\n";
    return "User not null\n" +
           Format(
               "\tUserId = {0}\n\tEmail = \n\tDisplayName = {1}\n\tIsAnonymous = {2}\n\tMetadata = \n"
               "\tProviderId = \n\tPhoneNumber = \n\tIsEmailVerified = False\n\tProviderData = \n",
               user->Id, user->Name, user->IsAnonymous);
}
}

AuthControllerBase::AuthControllerBase(CloudAuth& service, Preferences& preferences)
    : _userDataProvider(preferences),
      _service(service)
{
    SetLogFunc([](AuthLog::LogTag tag, const std::string& message)
               { Dbg::LogFormat(LogLevel::Debug, "[{0}] {1}", EnumName(tag), message); });
    SetExceptionFunc(
        [](AuthLog::LogTag tag, const std::string& error, const std::exception_ptr& cause)
        { LogCloudFailure(cause, Format("[{0}] {1}", EnumName(tag), error + ": " + ExceptionLog::Describe(cause))); });
}

AuthControllerBase& AuthControllerBase::SetLogFunc(AuthLog::LogFunc log)
{
    _authLogger.SetupLog(std::move(log));
    return *this;
}

AuthControllerBase& AuthControllerBase::SetExceptionFunc(AuthLog::ExceptionFunc logException)
{
    _authLogger.SetupException(std::move(logException));
    return *this;
}

bool AuthControllerBase::Initialize()
{
    _auth = &_service;
    _stateReports = _auth->Listen({this, &AuthControllerBase::OnSignChange});
    return IsInitialized();
}

void AuthControllerBase::Dispose()
{
    _stateReports.Stop();
    OnRevoked.Clear();
    OnAuthenticate.Clear();
}

void AuthControllerBase::OnSignChange()
{
    const std::optional<CloudUser> user = _auth->CurrentUser();
    Log("Firebase OnSignChange\n_currentUser = " + _userDataProvider.CurrentData.ToString() +
        "\nnewUser = " + DescribeCloudUser(user));
    if (!user)
        OnSignOut();
    else if (user->Id != GetUserId())
        OnSignIn(*user);
}

void AuthControllerBase::OnSignIn(const CloudUser& user)
{
    Log("Firebase OnSignIn");
    SetUser(user.Id, user.IsAnonymous);
}

void AuthControllerBase::OnSignOut()
{
    Log("Firebase OnSignOut");
    SetUser("", true);
}

void AuthControllerBase::SetUser(const std::string& userId, bool isAnonymous)
{
    _userDataProvider.CurrentData.FirebaseUserId = userId;
    _userDataProvider.CurrentData.IsAnonymous = isAnonymous;
    _userDataProvider.Save();
    OnAuthenticate(IsAuthenticate());
}

Task<bool> AuthControllerBase::SignInAnonymous()
{
    Log("Firebase SignInAnonymous start");
    if (IsAuthenticate() || !_auth)
        co_return false;
    co_await _auth->SignInAnonymously();
    co_return true;
}

Task<bool> AuthControllerBase::SignInWith(ILoginProvider& loginProvider)
{
    if (!_auth)
        co_return false;
    Log("Firebase SignIn start");
    const std::optional<std::string> token = co_await loginProvider.Login();
    if (token)
        co_await _auth->SignIn(*token);
    co_return token.has_value();
}

Task<bool> AuthControllerBase::SignOutOf(ILoginProvider& loginProvider)
{
    if (!_auth)
        co_return false;
    Log("Firebase SignOut start");
    const bool isLoggedOut = co_await loginProvider.Logout();
    _auth->SignOut();
    // Waits until OnSignChange has handled the sign-out.
    co_await Wait::NextFrame();
    co_return isLoggedOut;
}

Task<> AuthControllerBase::OnCredentialRevoked()
{
    Log("Firebase OnCredentialRevoked");
    _auth->SignOut();
    co_await Wait::NextFrame();
    OnRevoked();
}

AuthController::AuthController(
    std::unique_ptr<ILoginProvider> loginProvider, CloudAuth& service, Preferences& preferences)
    : AuthControllerBase(service, preferences),
      _loginProvider(std::move(loginProvider))
{
    _loginProvider->SetLogger(_authLogger);
}

bool AuthController::Initialize()
{
    const bool isInitialized = AuthControllerBase::Initialize();
    _loginProvider->Initialize(_userDataProvider.CurrentData, {this, &AuthController::OnCredentialRevoked});
    return isInitialized;
}

void AuthController::Dispose()
{
    AuthControllerBase::Dispose();
    _loginProvider->Dispose();
}
