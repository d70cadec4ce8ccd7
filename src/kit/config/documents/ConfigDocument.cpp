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
// Documents that only refer to each other would be followed forever.
constexpr size_t MaxAddresses = 8;

std::string TextOf(const Json& value)
{
    return value.IsNumber() ? value.NumberText() : value.AsText();
}
}

ConfigDocument::Candidate::Candidate(std::string text)
    : Text(std::move(text)),
      Document(Json::Parse(Text)),
      Version(TextOf(Document.At("version")))
{
}

const Json* ConfigDocument::Candidate::Config() const
{
    const Json* config = Document.Find("config");
    return config && !config->IsNull() ? config : nullptr;
}

std::string ConfigDocument::JsonText() const
{
    return _texts ? _texts->GetRemoteConfigData(_name) : std::string();
}

void ConfigDocument::Setup(ConfigTexts& texts)
{
    _texts = &texts;
    if (!_keepsDefault)
        return;
    Guarded(
        _name,
        [&]
        {
            ReadConfig(Json::Parse(texts.GetDefaultConfigText(_name)).At("config"));
            CommitDefault();
        });
}

void ConfigDocument::OnRemoteDataFetched(Callback<std::string> onParseComplete)
{
    ParseAndNotify(std::move(onParseComplete));
}

const Task<>& ConfigDocument::LastParse() const
{
    if (!_lastParse)
        throw InvalidState(_name + " was never asked for its data");
    return *_lastParse;
}

Task<> ConfigDocument::ParseAndNotify(Callback<std::string> onParseComplete)
{
    bool isParsed = co_await TryParse(JsonText());
    // Until the cloud answers, the record that it had in an earlier run is used if it is newer.
    if (!_texts->IsCloudUsed())
        if (auto copy = _texts->TryLoadCachedConfig(_name))
            isParsed |= co_await TryParse(std::move(*copy));
    co_await Wait::NextUpdate();
    onParseComplete(_name);
    if (isParsed)
        NotifyLoaded();
}

Task<bool> ConfigDocument::TryParse(std::string text)
{
    // Every fetch offers the same text again, but its error is logged only once.
    const bool isNew = std::exchange(_lastText, text) != text;
    try
    {
        _lastParse = Parse(std::move(text));
        co_await Task<>(*_lastParse);
        co_return true;
    }
    catch (...)
    {
        const std::string fault = ExceptionLog::Describe(std::current_exception());
        if (isNew)
            ExceptionLog::Write(_name, "this document is not used, the last good one stays: " + fault);
    }
    co_return false;
}

// Instead of a record, a document may contain the address of another document that holds it. The inner document is
// applied first; then its record gets the version of the outer one.
Task<> ConfigDocument::Parse(std::string text)
{
    std::vector<Candidate> candidates;
    candidates.emplace_back(std::move(text));
    OnReceived(candidates.back().Version, candidates.back().Text);
    while (const Json* address = candidates.back().Config() ? nullptr : candidates.back().Document.Find("url"))
    {
        if (candidates.size() > MaxAddresses)
            throw FormatError("its address leads to more and more other addresses");
        candidates.emplace_back(co_await _texts->RequestWebJson(address->AsText()));
        OnReceived(candidates.back().Version, candidates.back().Text);
    }

    // A document with neither a record nor an address counts as empty.
    const Json* config = candidates.back().Config();
    ReadConfig(config ? *config : Json());
    // A newer document may have been applied during the download.
    if (IsNewer(candidates.front()))
    {
        if (IsNewer(candidates.back()))
        {
            CommitConfig();
            Apply(candidates.back());
        }
        for (size_t i = candidates.size() - 1; i-- > 0;)
            Apply(candidates[i]);
    }
    SaveCopy(candidates);
}

// Keeps a copy for the next start. It holds the downloaded record instead of an address, so that it can be used
// offline.
void ConfigDocument::SaveCopy(const std::vector<Candidate>& candidates) const
{
    const Candidate& outer = candidates.front();
    if (!_texts->IsCloudUsed() || outer.Text != JsonText())
        return;
    if (candidates.size() == 1)
        return _texts->SaveRemoteConfig(_name, outer.Text);
    Json copy = Json::Object();
    copy.Set("version", outer.Version.ToString());
    if (const Json* config = candidates.back().Config())
        copy.Set("config", *config);
    _texts->SaveRemoteConfig(_name, copy.Write());
}

void ConfigDocument::Apply(const Candidate& candidate)
{
    _isLocal = !_version;
    _version = candidate.Version;
    _md5 = GetMD5(candidate.Text);
    const char* message = _isLocal ? "Default Config {0} version: {1}" : "Config {0} applied. New version: {1}";
    Dbg::Log(JsonConfigTag, Format(message, _name, _version->ToString()));
    OnApplied(candidate.Version, candidate.Text);
    OnParseComplete();
}
