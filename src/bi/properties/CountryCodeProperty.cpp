#include "bi/properties/CountryCodeProperty.h"

#include "bi/BiSettings.h"
#include "bi/data/BiSavedKeys.h"
#include "bi/data/IDataContainer.h"

namespace Bi
{
CountryCodeProperty::CountryCodeProperty(
    const BiSettings& settings, IDataContainer& dataContainer, HttpClient& web, const Device& device,
    IInternalLogger& logger)
    : _settings(settings),
      _data(dataContainer),
      _determiner(web, device, logger)
{
    TryUpdateValue();
}

std::string CountryCodeProperty::Value()
{
    TryUpdateValue();
    return GetCorrectValue();
}

std::string CountryCodeProperty::GetCorrectValue() const
{
    if (IsCodeKnown())
        return _code;
    const std::string saved = _data.GetString(BiSavedKeys::CountryCode, "");
    return saved.empty() ? LocationInfo::Unknown : saved;
}

void CountryCodeProperty::TryUpdateValue()
{
    if (_settings.HasHost() && !IsCodeKnown() && !_isRequestRunning)
        Request(_settings.LocationRequestUrl(), _settings.LocationRequestTimeout());
}

Task<> CountryCodeProperty::Request(std::string url, int timeout)
{
    _isRequestRunning = true;
    _code = co_await _determiner.DetermineUserLocation(std::move(url), timeout);
    _isRequestRunning = false;
    if (!IsCodeKnown())
        co_return;
    _data.SetString(BiSavedKeys::CountryCode, _code);
    _data.Save();
}
}
