#pragma once

#include "kit/config/documents/JsonConfig.h"

class LocalizationUtils;

// The explanation before the system asks whether the game may track the player. Titles and descriptions are keyed by
// language.
struct PreATTDialogConfig
{
    bool Enabled = false;
    std::string Art;
    OrderedMap<std::string, std::string> Title;
    OrderedMap<std::string, std::string> Description;

    void Fields(Archive& a)
    {
        a("enabled", Enabled);
        a("art", Art);
        a("title", Title);
        a("description", Description);
    }
};

class PreATTDialogRemoteConfig : public JsonConfig<PreATTDialogConfig>
{
public:
    explicit PreATTDialogRemoteConfig(LocalizationUtils* texts) : JsonConfig("pre_att_dialog_config"), _texts(texts) {}

protected:
    // Registers the document's texts, so that the dialog can look them up like all others.
    void OnParseComplete() override;

private:
    LocalizationUtils* _texts;
};
