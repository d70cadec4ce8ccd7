#include "game/texts/Texts.h"

#include "base/container/Container.h"
#include "game/texts/LocalizationUtils.h"

void InstallTexts(Container& container)
{
    container.Bind<LanguageProvider>();
    container.Bind<LocalizationProvider>();
    container.Bind<LocalizationController>();
    container.Bind<LocalizationUtils>();
    container.Get<LocalizationController>();
}
