#include "game/consent/ConsentFormPresenter.h"

#include "engine/app/ForeignScreens.h"
#include "game/consent/ProviderUserGeoLocation.h"
#include "kit/dialogs/QuestionForm.h"

std::string ConsentFormPresenter::Country() const
{
    return _location.UserGeoLocation().CountryCode;
}

Task<std::optional<bool>> ConsentFormPresenter::ShowForm()
{
    const auto form = std::make_shared<QuestionForm>(QuestionForm::Content{
        .Name = "ConsentForm",
        .Icon = "icons/privacy",
        .Title = "Consent.Title",
        .Message = "Consent.Message",
        .Yes = "Consent.Accept",
        .No = "Consent.Refuse",
    });
    co_await _screens.RunForeignScreen(form);
    co_return form->Answer();
}
