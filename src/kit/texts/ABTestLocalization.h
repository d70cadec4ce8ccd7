#pragma once

#include "kit/texts/LocalizationRemoteConfig.h"
#include "kit/texts/LocalizationUtils.h"
#include "kit/texts/LocalizedText.h"

// For texts whose keys begin with the name of the daily level, such as "{0}.PlayButton". A test changes that name for
// Russian players.
class ABTestLocalizationHelper : public Object
{
public:
    ABTestLocalizationHelper(LocalizationUtils& texts, const LocalizationRemoteConfig& name)
        : _texts(texts),
          _name(name)
    {
    }

    std::string KeyOf(const std::string& formattedKey) const;

    template <class... Arguments>
    std::string LocalizedString(const std::string& formattedKey, const Arguments&... arguments) const
    {
        return _texts.LocalizedString(KeyOf(formattedKey), arguments...);
    }

private:
    LocalizationUtils& _texts;
    const LocalizationRemoteConfig& _name;
};

// Shows such a text on the label of its node. The label keeps its initial phrase until the language or the name
// changes.
class ABTestLocalization : public Component
{
public:
    explicit ABTestLocalization(std::string formattedKey) : _formattedKey(std::move(formattedKey)) {}

    void OnEnable() override;
    void OnDisable() override;

private:
    void UpdateKey() { SetText(*Find<Label>(), Phrase::Key(_helper->KeyOf(_formattedKey))); }

    std::string _formattedKey;
    Service<ABTestLocalizationHelper> _helper;
    Service<LocalizationUtils> _texts;
    Service<LocalizationRemoteConfig> _name;
};
