#pragma once

#include "base/collections/OrderedMap.h"
#include "base/objects/Object.h"

#include <string>
#include <vector>

class Archive;
class Json;
class TextResources;

// What differs between two installations of the game: addresses, keys and links. What is empty is off. The values come
// from content/configs/BuildSettings.json; "./play --settings FILE" replaces some. They are never logged or shown.
class BuildSettings : public Object
{
public:
    BuildSettings() = default;
    void Construct(const TextResources& texts);

    // Takes the members that the document names. One that is unknown or of the wrong kind fails with a sentence.
    void Replace(const Json& document);

    // Our servers, as in "https://files.example.org".
    std::string WordMeaningsHost;
    std::string EarlyTestsHost;
    std::string ReportsHost;
    // Teams are founded and found among the test teams, apart from those of real players.
    bool UsesTestTeams = false;
    // Public dictionaries by language.
    OrderedMap<std::string, std::string> DictionaryHosts;

    std::string AppMetricsKey;
    std::string AttributionKey;
    std::string AttributionHost;
    std::string EncryptorPassword;
    std::string Salt;
    std::string AdCatalogKey;

    // The two outside services that can check names for bad words.
    std::string TextCheckHost;
    std::string TextCheckMainToken;
    std::string TextCheckSourceToken;
    std::string BadWordsApiHost;
    std::string BadWordsApiKey;
    std::string InstallReferrer;

    std::string SupportAddress;
    std::string MailPassword;

    std::string StoreLink;
    std::vector<std::string> OtherGameNames;
    std::vector<std::string> OtherGameLinks;
    std::string InstagramLink;
    std::string TermOfUseLink;
    std::string PrivacyPolicyLink;

    std::string LocationAddress;
    int LocationTimeoutMs = 1500;
    std::vector<std::string> ConsentCountries;
    std::vector<std::string> ForceCountries;
    bool TagForUnderAgeOfConsent = false;

    void Fields(Archive& a);
};
