#pragma once

#include "base/json/Archive.h"
#include "game/profile/filter/RemoteFilterBase.h"

struct LfFilterSettings
{
    // These three come from the build settings.
    std::string Host;
    std::string MainToken;
    std::string SourceToken;

    // In seconds.
    int TimeOut = 5;
    // Possible values are "heavy", "expletive", "terrorism", "weapon", "sex", "economic" and "politic"; English only
    // has "heavy".
    std::vector<std::string> RussianDictionaries;
    std::vector<std::string> EnglishDictionaries;
    // "v1" or "v1_up_limits".
    std::string ApiVersion = "v1";
    // "yes" or "no".
    std::string DeepCheck = "no";
    std::string TranslitCheck = "no";
    std::string StylizedCheck = "no";

    void Fields(Archive& a)
    {
        a("TimeOut", TimeOut);
        a("RussianDictionaries", RussianDictionaries);
        a("EnglishDictionaries", EnglishDictionaries);
        a("ApiVersion", ApiVersion);
        a("DeepCheck", DeepCheck);
        a("TranslitCheck", TranslitCheck);
        a("StylizedCheck", StylizedCheck);
    }
};

// A text-check service with dictionaries to choose from.
class LfFilter : public RemoteFilterBase
{
public:
    // A longer text goes in several requests.
    static constexpr size_t MaxSymbols = 1000;

    LfFilter(HttpClient& web, LfFilterSettings settings) : RemoteFilterBase(web), _settings(std::move(settings)) {}

    Task<BadWordFilterResult> Find(std::string text, CancelToken token) override;

protected:
    HttpRequest SetupEngineWebRequest(const std::string& text) const override;
    std::optional<BadWordFilterResult> ParseFromJson(const std::string& json) const override;
    std::string GetFilterName() const override { return "LfFilter"; }

private:
    const LfFilterSettings _settings;
};

class LfFilterProvider : public IFilterProvider
{
public:
    explicit LfFilterProvider(HttpClient& web) : _web(web) {}

    LfFilterSettings Settings;

    bool IsValid() const override { return !Settings.MainToken.empty() && !Settings.SourceToken.empty(); }
    std::shared_ptr<IBadWordFilter> Get() override { return std::make_shared<LfFilter>(_web, Settings); }

    void Fields(Archive& a)
    {
        a("IsUse", IsUse);
        Settings.Fields(a);
    }

private:
    HttpClient& _web;
};
