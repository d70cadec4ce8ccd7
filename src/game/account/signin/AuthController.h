#pragma once

#include "game/account/signin/IAuthController.h"
#include "game/account/signin/LoginProvider.h"
#include "game/account/signin/UserData.h"

// Keeps the record of the signed-in user in step with the cloud's state reports.
class AuthControllerBase : public Object, public IAuthController
{
public:
    AuthControllerBase(CloudAuth& service, Preferences& preferences);

    bool IsInitialized() const { return _auth != nullptr; }
    bool IsAuthenticate() const override { return _userDataProvider.CurrentData.IsAuthenticate(); }
    bool IsAnonymous() const override { return _userDataProvider.CurrentData.IsAnonymous; }
    const std::string& GetUserId() const override { return _userDataProvider.CurrentData.FirebaseUserId; }

    bool Initialize() override;
    Task<bool> SignInAnonymous() override;
    void Dispose() override;

    AuthControllerBase& SetLogFunc(AuthLog::LogFunc log);
    AuthControllerBase& SetExceptionFunc(AuthLog::ExceptionFunc logException);

protected:
    Task<bool> SignInWith(ILoginProvider& loginProvider);
    Task<bool> SignOutOf(ILoginProvider& loginProvider);
    Task<> OnCredentialRevoked();

    UserDataProvider _userDataProvider;
    FuncAuthLogger _authLogger;

private:
    void OnSignChange();
    void OnSignIn(const CloudUser& user);
    void OnSignOut();
    void SetUser(const std::string& userId, bool isAnonymous);
    void Log(const std::string& message) const { _authLogger.Log(AuthLog::LogTag::Auth, message); }

    CloudAuth& _service;
    // Null until Initialize.
    CloudAuth* _auth = nullptr;
    ListenerHandle _stateReports;
};

class AuthController : public AuthControllerBase
{
public:
    AuthController(std::unique_ptr<ILoginProvider> loginProvider, CloudAuth& service, Preferences& preferences);
    ~AuthController() override { Retire(); }

    bool Initialize() override;
    Task<bool> SignIn() override { return SignInWith(*_loginProvider); }
    Task<bool> SignOut() override { return SignOutOf(*_loginProvider); }
    void Dispose() override;

private:
    const std::unique_ptr<ILoginProvider> _loginProvider;
};
