#include "services/consent/LocalConsentService.h"

#include "base/log/ExceptionLog.h"
#include "engine/frame/Wait.h"
#include "engine/resources/Files.h"
#include "services/device/BuildSettings.h"

#include <algorithm>

namespace
{
constexpr const char* ConsentAnswerFile = "consent/answer.txt";
constexpr const char* ConsentGiven = "given";
constexpr const char* ConsentRefused = "refused";
}

LocalConsentAnswer::LocalConsentAnswer(const Files& files) : _files(files)
{
    const std::optional<std::string> text = files.Read(ConsentAnswerFile);
    if (text == ConsentGiven || text == ConsentRefused)
        _answer = text == ConsentGiven;
}

void LocalConsentAnswer::Store(bool isGiven)
{
    _answer = isGiven;
    Guarded(
        "answer to the consent form",
        [&]
        {
            std::filesystem::create_directories(_files.PathOf(ConsentAnswerFile).parent_path());
            _files.Write(ConsentAnswerFile, isGiven ? ConsentGiven : ConsentRefused);
        });
}

void LocalConsentAnswer::Forget()
{
    _answer.reset();
    _files.Delete(ConsentAnswerFile);
}

IConsentService::Outcome LocalConsentService::UpdateConsentInformation(ConsentRequestParameters)
{
    co_await Wait::NextFrame();
    if (TestSwitches.IsBroken)
        co_return ConsentFormError{2, "the consent service cannot be reached"};
    co_return std::nullopt;
}

IConsentService::Outcome LocalConsentService::LoadAndShowConsentFormIfRequired()
{
    const bool isAsking = ConsentStatus() == ConsentServiceStatus::Required;
    if (isAsking && !TestSwitches.Answer)
        co_return co_await ShowPrivacyOptionsForm();
    co_await Wait::NextFrame();
    if (isAsking)
        _answer.Store(*TestSwitches.Answer);
    co_return std::nullopt;
}

IConsentService::Outcome LocalConsentService::ShowPrivacyOptionsForm()
{
    if (const std::optional<bool> answer = co_await _presenter.ShowForm())
        _answer.Store(*answer);
    co_return std::nullopt;
}

ConsentServiceStatus LocalConsentService::ConsentStatus() const
{
    if (!IsRequired())
        return ConsentServiceStatus::NotRequired;
    return _answer.StoredAnswer() ? ConsentServiceStatus::Obtained : ConsentServiceStatus::Required;
}

// Players who have answered can always change their answer, even in a country that does not require it.
PrivacyOptionsStatus LocalConsentService::PrivacyOptionsRequirementStatus() const
{
    return IsRequired() || _answer.StoredAnswer() ? PrivacyOptionsStatus::Required : PrivacyOptionsStatus::NotRequired;
}

bool LocalConsentService::IsRequired() const
{
    return TestSwitches.IsRequiredEverywhere ||
           std::ranges::count(_settings.ConsentCountries, _presenter.Country()) > 0;
}
