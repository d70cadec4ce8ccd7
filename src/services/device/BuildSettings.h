#pragma once

#include "base/collections/OrderedMap.h"
#include "base/objects/Object.h"

#include <string>
#include <vector>

class Archive;
class Json;
class TextResources;

// Addresses, keys and links, which differ between installations of the game. An empty one switches its feature off.
// They come from content/configs/BuildSettings.json; "./play --settings FILE" replaces some. Never log or show them.
class BuildSettings : public Object
{
public:
    BuildSettings() = default;
    void Construct(const TextResources& texts);

    // Replaces the members that the document contains. Throws an error with a message for the player if one is unknown
    // or has the wrong type.
    void Replace(const Json& document);

    // Our servers, as in "https://files.example.org".
    std::string WordMeaningsHost;
    std::string EarlyTestsHost;
    std::string ReportsHost;
    // When true, this game finds and founds only test teams, apart from those of real players.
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
