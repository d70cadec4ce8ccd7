#include "kit/config/documents/ConfigDocument.h"

#include "base/errors/Errors.h"
#include "base/hashes/Hashes.h"
#include "base/log/Dbg.h"
#include "base/log/ExceptionLog.h"
#include "engine/frame/Wait.h"
#include "kit/config/documents/ConfigTexts.h"

namespace
{
constexpr std::string_view JsonConfigTag = "[JsonConfig]";
// Documents that only name each other would never end.
constexpr size_t MaxAddresses = 8;

std::string TextOf(const Json& value)
{
    return value.IsNumber() ? value.NumberText() : value.AsText();
}
}

ConfigDocument::Offer::Offer(std::string text)
    : Text(std::move(text)),
      Document(Json::Parse(Text)),
      Version(TextOf(Document.At("version")))
{
}

std::string ConfigDocument::JsonText() const
{
    return _texts ? _texts->GetRemoteConfigData(_name) : std::string();
}

void ConfigDocument::Setup(ConfigTexts& texts)
{
    _texts = &texts;
    if (auto copy = texts.TryLoadCachedConfig(_name))
        Parse(std::move(*copy));
    if (_keepsDefault)
        Guarded(_name, [&] { ReadDefault(Json::Parse(texts.GetDefaultConfigText(_name)).Find("config")); });
}

void ConfigDocument::OnRemoteDataFetched(Callback<std::string> onParseComplete)
{
    Take(std::move(onParseComplete));
}

const Task<>& ConfigDocument::LastParse() const
{
    if (!_lastParse)
        throw InvalidState(_name + " was never asked for its data");
    return *_lastParse;
}

Task<> ConfigDocument::Take(Callback<std::string> onParseComplete)
{
    bool isTaken = false;
    try
    {
        _lastParse = Parse(JsonText());
        co_await Task<>(*_lastParse);
        isTaken = true;
    }
    catch (...)
    {
        ExceptionLog::Write(_name, std::current_exception());
    }
    co_await Wait::NextUpdate();
    onParseComplete(_name);
    if (isTaken)
        NotifyLoaded();
}

// A document may name the address of another one that holds its record. The inner one is applied first, then its
// record counts under the version of the outer one.
Task<> ConfigDocument::Parse(std::string text)
{
    const auto before = _version;
    std::vector<Offer> offers;
    offers.emplace_back(std::move(text));
    OnReceived(offers.back().Version, offers.back().Text);
    while (IsNewer(offers.back()) && !offers.back().Document.Find("config") && offers.back().Document.Find("url"))
    {
        if (offers.size() > MaxAddresses)
            throw FormatError(_name + " leads from address to address");
        offers.emplace_back(co_await _texts->RequestWebJson(offers.back().Document.At("url").AsText()));
        OnReceived(offers.back().Version, offers.back().Text);
    }
    // A newer one may have come during the download.
    if (!IsNewer(offers.front()))
    {
        if (offers.front().Version < *_version)
            _texts->TakeBack(_name, offers.front().Text);
        co_return;
    }

    if (IsNewer(offers.back()))
    {
        ReadConfig(offers.back().Document.Find("config"));
        Apply(offers.back());
    }
    for (size_t i = offers.size() - 1; i-- > 0;)
        Apply(offers[i]);
    if (!before || !_texts->IsCloudUsed())
        co_return;
    // With its record in place of an address, which could not be asked offline.
    Json copy = Json::Object();
    copy.Set("version", _version->ToString());
    if (const Json* record = offers.back().Document.Find("config"))
        copy.Set("config", *record);
    _texts->SaveRemoteConfig(_name, copy.Write());
}

void ConfigDocument::Apply(const Offer& offer)
{
    _isLocal = !_version;
    _version = offer.Version;
    _md5 = GetMD5(offer.Text);
    const char* message = _isLocal ? "Default Config {0} version: {1}" : "Config {0} applied. New version: {1}";
    Dbg::Log(JsonConfigTag, Format(message, _name, _version->ToString()));
    OnApplied(offer.Version, offer.Text);
    OnParseComplete();
}
