#pragma once

#include "services/consent/ConsentService.h"

class BuildSettings;
class Files;

// What the game lends to the local consent service, which has neither a map nor a look of its own.
class IConsentFormStage
{
public:
    virtual ~IConsentFormStage() = default;

    virtual std::string Country() const = 0;
    // Nothing when the player leaves the form without an answer.
    virtual Task<std::optional<bool>> ShowForm() = 0;
};

// The player's answer, in a file of its own. A damaged file is no answer.
class LocalConsentAnswer : public Object, public IStoredConsent
{
public:
    explicit LocalConsentAnswer(const Files& files);

    std::optional<bool> StoredAnswer() const override { return _answer; }
    void Store(bool isGiven);
    void Forget();

private:
    const Files& _files;
    std::optional<bool> _answer;
};

// Asks in the countries that the build settings name.
class LocalConsentService : public Object, public IConsentService
{
public:
    // How tests and journeys play it.
    struct Switches
    {
        bool IsRequiredEverywhere = false;
        // The form of the start is answered so without being shown.
        std::optional<bool> Answer;
        // The update reports an error.
        bool IsBroken = false;
    } Played;

    LocalConsentService(LocalConsentAnswer& answer, const BuildSettings& settings, IConsentFormStage& stage)
        : _answer(answer),
          _settings(settings),
          _stage(stage)
    {
    }

    Outcome UpdateConsentInformation(ConsentRequestParameters parameters) override;
    Outcome LoadAndShowConsentFormIfRequired() override;
    Outcome ShowPrivacyOptionsForm() override;
    ConsentServiceStatus ConsentStatus() const override;
    PrivacyOptionsStatus PrivacyOptionsRequirementStatus() const override;
    void Reset() override { _answer.Forget(); }

private:
    bool IsRequired() const;

    LocalConsentAnswer& _answer;
    const BuildSettings& _settings;
    IConsentFormStage& _stage;
};
