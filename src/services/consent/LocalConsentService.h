#pragma once

#include "services/consent/ConsentService.h"

class BuildSettings;
class Files;

// What the local consent service needs from the game: the player's country, and a form to show.
class IConsentFormPresenter
{
public:
    virtual ~IConsentFormPresenter() = default;

    virtual std::string Country() const = 0;
    // Nothing when the player leaves the form without an answer.
    virtual Task<std::optional<bool>> ShowForm() = 0;
};

// The player's answer, saved in a file of its own. A damaged file counts as no answer.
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
    // Lets tests and journeys control the service.
    struct Switches
    {
        bool IsRequiredEverywhere = false;
        // The answer to the form at the start of the game, which is then not shown.
        std::optional<bool> Answer;
        // When true, UpdateConsentInformation returns an error.
        bool IsBroken = false;
    } TestSwitches;

    LocalConsentService(LocalConsentAnswer& answer, const BuildSettings& settings, IConsentFormPresenter& presenter)
        : _answer(answer),
          _settings(settings),
          _presenter(presenter)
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
    IConsentFormPresenter& _presenter;
};
