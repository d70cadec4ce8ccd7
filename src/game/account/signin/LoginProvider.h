#pragma once

#include "game/account/signin/FuncAuthLogger.h"
#include "services/cloud/client/CloudAuth.h"

struct UserData;

// Asks the player which account to sign in with.
class ILoginProvider : public Object
{
public:
    virtual void Initialize(UserData& userData, Callback<> onCredentialRevoked) = 0;
    virtual void SetLogger(const FuncAuthLogger& logger) = 0;
    // Returns the token to sign in with, or nothing if the player cancels or the request fails.
    virtual Task<std::optional<std::string>> Login() = 0;
    virtual Task<bool> Logout() = 0;
    virtual void Dispose() {}
};

class BaseLoginProvider : public ILoginProvider
{
public:
    void Initialize(UserData& userData, Callback<> onCredentialRevoked) override;
    void SetLogger(const FuncAuthLogger& logger) override { _authLogger = &logger; }

protected:
    void LogMessage(AuthLog::LogTag tag, const std::string& message) const;
    void LogException(const std::string& error, const std::exception_ptr& cause) const;

    UserData* _userData = nullptr;
    Callback<> _onCredentialRevoked;

private:
    const FuncAuthLogger* _authLogger = nullptr;
};

// Asks the account picker of the device.
class GoogleLoginProvider : public BaseLoginProvider
{
public:
    explicit GoogleLoginProvider(IAccountPicker& picker) : _picker(picker) {}

    Task<std::optional<std::string>> Login() override;
    Task<bool> Logout() override;

private:
    IAccountPicker& _picker;
};
