#include "game/consent/tracking/PreATTDialogRemoteConfig.h"

#include "kit/texts/LocalizationUtils.h"

void PreATTDialogRemoteConfig::OnParseComplete()
{
    if (!_texts)
        return;
    _texts->AddRuntimeTranslation("PreAttDialogTitle", GetConfigData().Title);
    _texts->AddRuntimeTranslation("PreAttDialogDescription", GetConfigData().Description);
}
