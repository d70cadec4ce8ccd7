#pragma once

#include "base/events/Event.h"
#include "kit/config/documents/IJsonConfig.h"
#include "kit/texts/languages/LocalizationProvider.h"

// The name under which Russian players see the daily level. This document is a single word without a version.
class LocalizationRemoteConfig : public Object, public IJsonConfig
{
public:
    explicit LocalizationRemoteConfig(LocalizationProvider& localizations) : _localizations(localizations) {}

    const std::string& Name() const override { return _name; }
    bool IsLocal() const override { return true; }
    const std::optional<JsonConfigVersion>& Version() const override { return _version; }
    // The built-in name when the cloud has none.
    std::string JsonText() const override;
    const std::string& MD5() const override { return _md5; }

    const std::string& DefaultJSONText() const { return _defaultText; }
    void SetDefaultValue(std::string text);

    void Setup(ConfigTexts& texts) override;
    void OnRemoteDataFetched(Callback<std::string> onParseComplete) override;
    // Throws if there are no texts for the name.
    void CheckConfig(const Json& name) const override;
    std::vector<std::string> FindUnknownMembers(const Json&) const override { return {}; }

    Event<> OnRemoteConfigLoadedEvent;

private:
    std::string RemoteText() const;

    LocalizationProvider& _localizations;
    const std::string _name = "Ruvuvovod_name_change";
    const std::optional<JsonConfigVersion> _version{};
    std::string _defaultText = "Ruvuvovod";
    std::string _md5;
    const ConfigTexts* _texts = nullptr;
};
