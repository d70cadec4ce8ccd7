#pragma once

#include "kit/config/documents/JsonConfig.h"

class LocalizationUtils;

// What is said before the system asks whether it may follow the player to other games. Texts are given by language.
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
    // The dialog finds its texts like all others.
    void OnParseComplete() override;

private:
    LocalizationUtils* _texts;
};
