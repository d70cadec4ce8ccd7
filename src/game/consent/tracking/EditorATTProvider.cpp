#include "game/consent/tracking/EditorATTProvider.h"

#include "base/log/Dbg.h"
#include "base/text/Letters.h"
#include "game/consent/ProviderUserGeoLocation.h"

Task<bool> EditorATTProvider::RequestATT(IATTPrePostDialogsProvider& dialogs, bool isConsentRequired)
{
    const std::string& country = _location.UserGeoLocation().CountryCode;
    const bool isSkipped = isConsentRequired && !EqualIgnoringCase(country, "US");
    Dbg::Log(
        ATTTag, Format(
                    "[Editor] RequestATT (isConsentRequired: {0}, country: '{1}') -> pre-ATT dialog {2}",
                    isConsentRequired, country, isSkipped ? "skipped" : "allowed"));
    return AgreeAfter(isSkipped ? Task<>::From() : dialogs.ShowPre());
}

Task<bool> EditorATTProvider::AgreeAfter(Task<> explanation)
{
    co_await explanation;
    Dbg::Log(ATTTag, "[Editor] native ATT request skipped, tracking considered authorized");
    co_return true;
}
