#pragma once

#include "game/profile/filter/IBadWordFilter.h"
#include "services/web/HttpClient.h"

#include <optional>

// Asks an outside service. If that fails, the error is reported and the text counts as harmless.
class RemoteFilterBase : public Object, public IBadWordFilter
{
public:
    explicit RemoteFilterBase(HttpClient& web) : _web(web) {}

    IBadWordFilter& SetLogFunc(LogFunc logFunc) override;
    IBadWordFilter& SetErrorHandler(ErrorHandler handler) override;

protected:
    Task<BadWordFilterResult> SendWebRequestAsync(std::string text, CancelToken token);

    virtual HttpRequest SetupEngineWebRequest(const std::string& text) const = 0;
    // Returns nothing for the answer "null", and throws if the answer cannot be read.
    virtual std::optional<BadWordFilterResult> ParseFromJson(const std::string& json) const = 0;

private:
    BadWordFilterResult ReadAnswer(const HttpResponse& response) const;
    void Log(const std::string& message) const;

    HttpClient& _web;
    LogFunc _logFunc;
    ErrorHandler _errorHandler;
};
