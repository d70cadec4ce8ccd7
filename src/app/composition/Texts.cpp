#include "app/composition/Composition.h"

#include "base/container/Container.h"
#include "kit/texts/ABTestLocalization.h"
#include "kit/texts/TranslitService.h"

void InstallTexts(Container& container)
{
    container.Bind<LanguageProvider>();
    container.Bind<LocalizationProvider>();
    container.Bind<LocalizationController>();
    container.Bind<LocalizationUtils>();
    container.Bind<LocalizationRemoteConfig, IJsonConfig>();
    container.Bind<ABTestLocalizationHelper>();
    container.Bind<TranslitService>();
    container.Get<LocalizationController>();
}
