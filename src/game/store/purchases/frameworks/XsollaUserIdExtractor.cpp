#include "game/store/purchases/frameworks/XsollaUserIdExtractor.h"

#include "base/errors/Errors.h"
#include "base/log/Dbg.h"
#include "base/log/GameExceptions.h"
#include "base/tasks/CompletionSource.h"
#include "engine/frame/FrameQueues.h"
#include "game/store/purchases/frameworks/JwtTokenUtils.h"
#include "services/store/StoreService.h"

namespace
{
XsollaUserIdRequestResult OnGetAccessTokenSuccess(const std::string& token)
{
    try
    {
        return {true, JwtTokenUtils::ReadJwtTokenContent(token).Subject, ""};
    }
    catch (const std::exception& error)
    {
        Dbg::LogException(CaughtException(error, "[StoreIapXsollaBwkAdapter] JWT token reading is failed."));
        return {false, "undefined", error.what()};
    }
}

XsollaUserIdRequestResult OnGetAccessTokenError(const std::string& error)
{
    Dbg::LogException(CaughtException("[StoreIapXsollaBwkAdapter] Taking access token is failed: " + error));
    return {false, "undefined", error};
}
}

Task<XsollaUserIdRequestResult> XsollaUserIdExtractor::GetUserIdAsync(IExtensionProvider& extensions)
{
    IWebShopExtension* webShop = extensions.WebShopExtension();
    if (!webShop)
        throw InvalidState("the store was opened without the web shop");

    const CompletionSource<XsollaUserIdRequestResult> result;
    MainThreadQueue* mainThread = &FrameQueues::Running().MainThread();
    const auto onMainThread = [result, mainThread](auto handle)
    { return [=](std::string text) { mainThread->Post([=] { result.SetResult(handle(text)); }); }; };
    webShop->RequestAccessToken(onMainThread(&OnGetAccessTokenSuccess), onMainThread(&OnGetAccessTokenError));
    return result.GetTask();
}

CaughtException::CaughtException(const std::exception& inner, const std::string& message)
    : std::runtime_error(message + "\n" + ClassName(inner) + ":" + inner.what())
{
}
