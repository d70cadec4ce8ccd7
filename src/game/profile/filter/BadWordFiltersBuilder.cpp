#include "game/profile/filter/BadWordFiltersBuilder.h"

#include "base/json/Records.h"
#include "engine/resources/TextResources.h"
#include "game/profile/filter/ApiLayerFilter.h"
#include "game/profile/filter/LfFilter.h"
#include "game/profile/filter/LocaleFilter.h"
#include "services/device/BuildSettings.h"

std::unique_ptr<BadWordFiltersBuilder> BadWordFiltersBuilder::Load(
    const std::string& path, const TextResources& documents, const BuildSettings& settings, HttpClient& web)
{
    if (!documents.Exists(path))
        return nullptr;
    const Json document = Json::Parse(documents.LoadText(path));

    const auto lists = std::make_shared<LocaleFilterProvider>();
    std::vector<BadWordLanguageGroupData> groups;
    for (const Json& name : document.At("LocaleFilter").At("Groups").Items())
        groups.push_back(ReadRecord<BadWordLanguageGroupData>(documents.LoadText("BadWords/" + name.AsText())));
    lists->Initialize(groups);
    lists->IsUse = document.At("LocaleFilter").At("IsUse").AsBool();

    const auto textCheck = std::make_shared<LfFilterProvider>(web);
    Archive textCheckValues(document.At("LfFilter"));
    Archived::ReadOrWrite(textCheckValues, *textCheck);
    textCheck->Settings.Host = settings.TextCheckHost;
    textCheck->Settings.MainToken = settings.TextCheckMainToken;
    textCheck->Settings.SourceToken = settings.TextCheckSourceToken;

    const auto api = std::make_shared<ApiLayerProvider>(web);
    Archive apiValues(document.At("ApiLayerFilter"));
    Archived::ReadOrWrite(apiValues, *api);
    api->Settings.Host = settings.BadWordsApiHost;
    api->Settings.APIKey = settings.BadWordsApiKey;

    auto builder = std::make_unique<BadWordFiltersBuilder>();
    builder->FilterProviders = {lists, textCheck, api};
    return builder;
}

const IFiltersBuilder::Filters& BadWordFiltersBuilder::Get()
{
    if (_filters)
        return *_filters;
    _filters.emplace();
    for (const auto& provider : FilterProviders)
    {
        if (!provider)
            Log("Filter Builder is null");
        else if (provider->IsUse && !provider->IsValid())
            Log("Filter Builder is not valid");
        else if (provider->IsUse)
            _filters->push_back(provider->Get());
    }
    return *_filters;
}

void BadWordFiltersBuilder::Log(const std::string& message) const
{
    if (_logFunc)
        _logFunc("BadWordFiltersBuilder : " + message);
}

Task<BadWordFilterResult> BadWordFilterController::Find(std::string text, CancelToken token)
{
    for (const auto& filter : _builder.Get())
    {
        filter->SetLogFunc(_logFunc).SetErrorHandler(_errorHandler);
        if (token.IsCancelled())
            break;
        const BadWordFilterResult result = co_await filter->Find(text, token);
        if (result.IsBad())
            co_return result;
    }
    co_return BadWordFilterResult();
}

IBadWordFilter& BadWordFilterController::SetLogFunc(LogFunc logFunc)
{
    _builder.SetLogFunc(logFunc);
    _logFunc = std::move(logFunc);
    return *this;
}

IBadWordFilter& BadWordFilterController::SetErrorHandler(ErrorHandler handler)
{
    _errorHandler = std::move(handler);
    return *this;
}
