#include "game/account/signin/LoginProvider.h"

#include "base/text/Format.h"
#include "game/account/signin/UserData.h"

void BaseLoginProvider::Initialize(UserData& userData, Callback<> onCredentialRevoked)
{
    _userData = &userData;
    _onCredentialRevoked = std::move(onCredentialRevoked);
}

void BaseLoginProvider::LogMessage(AuthLog::LogTag tag, const std::string& message) const
{
    if (_authLogger)
        _authLogger->Log(tag, message);
}

void BaseLoginProvider::LogException(const std::string& error, const std::exception_ptr& cause) const
{
    if (_authLogger)
        _authLogger->LogException(error, cause);
}

Task<std::optional<std::string>> GoogleLoginProvider::Login()
{
    LogMessage(AuthLog::LogTag::Auth, "Google login start");
    try
    {
        const PickedAccount account = co_await _picker.Pick();
        _userData->ProviderUserId = account.Id;
        LogMessage(
            AuthLog::LogTag::Auth,
            "Google login success: User\n " +
                Format(
                    "UserId = {0}\nEmail = \nDisplayName = {1}\nFamilyName = \nGivenName = \nImageUrl = \n", account.Id,
                    account.Name));
        co_return account.Token;
    }
    catch (const std::exception&)
    {
        LogException("Google login got error", std::current_exception());
    }
    co_return std::nullopt;
}

// There is nothing to do, because the account picker does not remember an account.
Task<bool> GoogleLoginProvider::Logout()
{
    LogMessage(AuthLog::LogTag::Auth, "Google logout start");
    return Task<bool>::From(true);
}
