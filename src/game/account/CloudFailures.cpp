#include "game/account/CloudFailures.h"

#include "base/log/Dbg.h"
#include "base/log/ExceptionLog.h"
#include "base/tasks/CancelToken.h"
#include "cloud/CloudError.h"

namespace
{
bool IsExpectedFailure(const std::exception_ptr& failure)
{
    try
    {
        std::rethrow_exception(failure);
    }
    catch (const CloudError& error)
    {
        return IsTransientFailure(failure) || error.Code == CloudErrorCode::WrongPhrase ||
               error.Code == CloudErrorCode::NameTaken || error.Code == CloudErrorCode::TooMany;
    }
    catch (const SignInCancelled&)
    {
        return true;
    }
    catch (const TaskCancelled&)
    {
        return true;
    }
    catch (...)
    {
        return false;
    }
}
}

void LogCloudFailure(const std::exception_ptr& failure, const std::string& message)
{
    const std::string text = message.empty() ? ExceptionLog::Describe(failure) : message;
    IsExpectedFailure(failure) ? Dbg::LogWarning(text) : Dbg::LogError(text);
}

bool IsTransientFailure(const std::exception_ptr& failure)
{
    try
    {
        std::rethrow_exception(failure);
    }
    catch (const CloudError& error)
    {
        return error.Code == CloudErrorCode::Unavailable || error.Code == CloudErrorCode::SignedOut;
    }
    catch (...)
    {
        return false;
    }
}
