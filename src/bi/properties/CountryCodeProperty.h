#pragma once

#include "bi/properties/LocationDeterminer.h"
#include "bi/record/IProperty.h"

namespace Bi
{
class BiSettings;
class IDataContainer;

// The country that the server has determined, or until then the one stored by an earlier run. Each new record asks the
// server again until it has answered.
class CountryCodeProperty : public Object, public BaseProperty<std::string>
{
public:
    CountryCodeProperty(
        const BiSettings& settings, IDataContainer& dataContainer, HttpClient& web, const Device& device,
        IInternalLogger& logger);

    std::string_view Key() const override { return "country"; }
    std::string Value() override;

    bool IsCodeKnown() const { return !_code.empty() && _code != LocationInfo::Unknown; }

private:
    std::string GetCorrectValue() const;
    void TryUpdateValue();
    Task<> Request(std::string url, int timeout);

    const BiSettings& _settings;
    IDataContainer& _data;
    LocationDeterminer _determiner;
    std::string _code = LocationInfo::Unknown;
    bool _isRequestRunning = false;
};
}
