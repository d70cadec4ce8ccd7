#include "services/device/BuildSettings.h"

#include "base/errors/Errors.h"
#include "base/json/Archive.h"
#include "engine/resources/TextResources.h"

void BuildSettings::Construct(const TextResources& texts)
{
    Replace(Json::Parse(texts.LoadText("Configs/BuildSettings")));
}

void BuildSettings::Replace(const Json& document)
{
    Archive archive(document);
    archive.CollectUnknown();
    try
    {
        Archived::ReadOrWriteAs<BuildSettings>(archive, this);
    }
    catch (const std::exception& error)
    {
        throw ArgumentError(std::string("The settings cannot be used: ") + error.what() + ".");
    }
    if (!archive.Unknown().empty())
        throw ArgumentError(
            "There is no setting " + archive.Unknown().front() + "; content/configs/BuildSettings.json lists them.");
}

void BuildSettings::Fields(Archive& a)
{
    a("WordMeaningsHost", WordMeaningsHost);
    a("EarlyTestsHost", EarlyTestsHost);
    a("ReportsHost", ReportsHost);
    a("UsesTestTeams", UsesTestTeams);
    a("DictionaryHosts", DictionaryHosts);
    a("AppMetricsKey", AppMetricsKey);
    a("AttributionKey", AttributionKey);
    a("AttributionHost", AttributionHost);
    a("EncryptorPassword", EncryptorPassword);
    a("Salt", Salt);
    a("AdCatalogKey", AdCatalogKey);
    a("TextCheckHost", TextCheckHost);
    a("TextCheckMainToken", TextCheckMainToken);
    a("TextCheckSourceToken", TextCheckSourceToken);
    a("BadWordsApiHost", BadWordsApiHost);
    a("BadWordsApiKey", BadWordsApiKey);
    a("InstallReferrer", InstallReferrer);
    a("SupportAddress", SupportAddress);
    a("MailPassword", MailPassword);
    a("StoreLink", StoreLink);
    a("OtherGameNames", OtherGameNames);
    a("OtherGameLinks", OtherGameLinks);
    a("InstagramLink", InstagramLink);
    a("TermOfUseLink", TermOfUseLink);
    a("PrivacyPolicyLink", PrivacyPolicyLink);
    a("LocationAddress", LocationAddress);
    a("LocationTimeoutMs", LocationTimeoutMs);
    a("ConsentCountries", ConsentCountries);
    a("ForceCountries", ForceCountries);
    a("TagForUnderAgeOfConsent", TagForUnderAgeOfConsent);
}
