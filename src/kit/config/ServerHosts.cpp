#include "kit/config/ServerHosts.h"

#include "services/device/BuildSettings.h"

void ServerHosts::Construct(const BuildSettings* settings)
{
    if (!settings)
        return;
    WordMeanings = settings->WordMeaningsHost;
    EarlyTests = settings->EarlyTestsHost;
    Reports = settings->ReportsHost;
    for (const auto& [language, host] : settings->DictionaryHosts)
        Dictionaries[language] = host;
}
