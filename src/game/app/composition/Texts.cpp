#include "game/app/composition/Composition.h"

#include "base/container/Container.h"
#include "game/texts/ABTestLocalization.h"
#include "game/texts/TranslitService.h"

void InstallTexts(Container& container)
{
    container.Bind<LanguageProvider>();
    container.Bind<LocalizationProvider>();
    container.Bind<LocalizationController>();
    container.Bind<LocalizationUtils>();
    container.Bind<ABTestLocalizationHelper>();
    container.Bind<TranslitService>();
    container.Get<LocalizationController>();
}
