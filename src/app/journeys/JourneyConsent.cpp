#include "app/journeys/JourneyConsent.h"

#include "engine/app/App.h"
#include "engine/journeys/JourneyFunctions.h"

void JourneyConsent::Reset(const Json& options)
{
    const Json* consent = options.Find("consent");
    const Json* broken = options.Find("broken");
    _switches = {.IsRequiredEverywhere = consent != nullptr, .IsBroken = broken && broken->AsText() == "consent"};
    if (!consent || consent->AsText() == "hand")
        return;
    if (consent->AsText() != "given" && consent->AsText() != "refused")
        throw ArgumentError(R"(consent is "given", "refused" or "hand")");
    _switches.Answer = consent->AsText() == "given";
}

void JourneyConsent::AfterStart(App& app)
{
    app.Services().Get<LocalConsentService>().TestSwitches = _switches;
}

void JourneyConsent::AddJourneyFunctions(JourneyFunctions& functions)
{
    functions.AddWayOut("ConsentForm/NoButton");
    functions.AddWayOut("TermsAndConditionsDialogController/SubmitButton");
}
