#include "services/ads/LocalMediation.h"

#include "base/json/Records.h"
#include "engine/frame/Clocks.h"
#include "engine/resources/Files.h"
#include "services/consent/ConsentService.h"
#include "services/device/Device.h"
#include "services/device/DeviceCategory.h"

namespace
{
constexpr double MediationStartSeconds = 0.3;
constexpr const char* MediationFlagsFile = "mediation.json";

std::string DescribeState(const LocalMediation::Unit& unit)
{
    if (unit.IsShown && unit.BannerAd)
        return "shows " + unit.BannerAd->CreativeIdentifier;
    if (const MediationAdPtr& ad = unit.Ad ? unit.Ad : unit.BannerAd)
        return "holds " + ad->CreativeIdentifier;
    return unit.IsLoading ? "loads" : "empty";
}
}

void LocalMediation::ConsentFlags::Fields(Archive& a)
{
    a("HasUserConsent", HasUserConsent);
    a("DoNotSell", DoNotSell);
}

std::vector<std::string> LocalMediation::KnownUnits(MediationFormat format)
{
    if (format == MediationFormat::Interstitial)
        return {"00000000000000a1", "00000000000000a2", "00000000000000a3"};
    if (format == MediationFormat::Rewarded)
        return {"00000000000000b1", "00000000000000b2", "00000000000000b3"};
    if (format == MediationFormat::Banner)
        return {"00000000000000c1", "00000000000000c2"};
    return {};
}

LocalMediation::LocalMediation(
    MediationSwitches& switches, IHouseAdsPresenter& presenter, const Clocks& clocks, const Device& device,
    Files* files, const IStoredConsent* consentForm)
    : _switches(switches),
      _presenter(presenter),
      _clocks(clocks),
      _device(device),
      _files(files),
      _consentForm(consentForm)
{
    try
    {
        if (const auto text = files ? files->Read(MediationFlagsFile) : std::nullopt)
            _flags = ReadRecord<ConsentFlags>(*text);
    }
    catch (const FormatError&)
    {
        // Damaged flags count as not set.
    }
}

void LocalMediation::Tick()
{
    // Comes before the loads below finish, so that an ad blocker has a frame to block a new banner.
    for (auto& [key, unit] : _units)
        unit.Format == MediationFormat::Banner ? UpdateBanner(unit) : ReplaceExpiredAd(unit);
    UpdateStrip();

    while (!_scheduled.empty() && _scheduled.begin()->first <= _clocks.RealTime())
        _scheduled.extract(_scheduled.begin()).mapped()();
}

LocalMediation::Unit& LocalMediation::UnitOf(MediationFormat format, const std::string& adUnit)
{
    return _units.try_emplace({format, adUnit}, Unit{.Format = format, .Id = adUnit}).first->second;
}

const LocalMediation::Unit* LocalMediation::FindUnit(MediationFormat format, const std::string& adUnit) const
{
    const auto unit = _units.find({format, adUnit});
    return unit == _units.end() ? nullptr : &unit->second;
}

void LocalMediation::RunAfter(double seconds, std::function<void()> work)
{
    _scheduled.emplace(_clocks.RealTime() + seconds, std::move(work));
}

void LocalMediation::Send(const std::string& event, const Unit* unit, int show, std::function<void()> raise)
{
    OnEventDue(event);
    if (_switches.Lose.contains(event))
        return AddLogEntry("lost " + event, unit, show);

    const int times = _switches.Twice.contains(event) ? 2 : 1;
    const auto deliver = [this, event, unit, show, times, raise = std::move(raise)]
    {
        if (show != 0 && show != unit->Shows)
            return AddLogEntry("lost " + event, unit, show);
        for (int i = 0; i < times; ++i)
        {
            AddLogEntry(event, unit, show);
            raise();
        }
    };
    const auto late = _switches.Late.find(event);
    if (late != _switches.Late.end() && late->second > 0)
        RunAfter(late->second, deliver);
    else
        deliver();
}

void LocalMediation::AddLogEntry(std::string what, const Unit* unit, int show)
{
    OnLogEntry({_clocks.RealTime(), std::move(what), unit ? unit->Id : "", show});
}

// It knows all its units from the beginning, so a list changes nothing.
void LocalMediation::InitializeSdk(std::optional<std::vector<std::string>>)
{
    AddLogEntry("start");
    RunAfter(
        MediationStartSeconds,
        [this]
        {
            const auto answer = std::make_shared<const MediationConfiguration>(
                MediationConfiguration{.IsSuccessfullyInitialized = !_switches.StartFails});
            Send(
                "initialized", nullptr, 0,
                [this, answer]
                {
                    if (answer->IsSuccessfullyInitialized)
                        _configuration = answer;
                    OnSdkInitialized(answer);
                });
        });
}

void LocalMediation::SetExtraParameter(const std::string& key, std::optional<std::string> value)
{
    if (value)
        _parameters[key] = std::move(*value);
    else
        _parameters.erase(key);
}

void LocalMediation::SetAdExtraParameter(
    MediationFormat format, const std::string& adUnit, const std::string& key, const std::string& value)
{
    UnitOf(format, adUnit).Parameters[key] = value;
}

void LocalMediation::SetAdLocalExtraParameter(
    MediationFormat format, const std::string& adUnit, const std::string& key, std::any value)
{
    UnitOf(format, adUnit).LocalParameters[key] = std::move(value);
}

bool LocalMediation::IsTablet() const
{
    const Vec2 screen{float(_device.ScreenWidth), float(_device.ScreenHeight)};
    return screen.X > 0 && GetDeviceCategory(screen, _device.DotsPerInch) == DeviceCategory::Tablet;
}

std::optional<bool> LocalMediation::Consent() const
{
    const std::optional<bool> answer = _consentForm ? _consentForm->StoredAnswer() : std::nullopt;
    return answer ? answer : _flags.HasUserConsent;
}

void LocalMediation::SetHasUserConsent(bool hasConsent)
{
    if (std::exchange(_flags.HasUserConsent, hasConsent) != hasConsent)
        SaveFlags();
}

void LocalMediation::SetDoNotSell(bool isForbidden)
{
    if (std::exchange(_flags.DoNotSell, isForbidden) != isForbidden)
        SaveFlags();
}

void LocalMediation::SaveFlags()
{
    if (!_files)
        return;
    Guarded(
        "consent flags of the mediation",
        [this]
        {
            std::filesystem::create_directories(_files->PathOf(MediationFlagsFile).parent_path());
            _files->Write(MediationFlagsFile, WriteRecord(_flags));
        });
}

void LocalMediation::ShowMediationDebugger()
{
    const auto yesOrNo = [](bool value) { return std::string(value ? "yes" : "no"); };
    std::vector<std::string> lines{
        "Started: " + yesOrNo(IsInitialized()),
        "Consent: " + (IsUserConsentSet() ? yesOrNo(HasUserConsent()) : "not set"),
        "Do not sell: " + yesOrNo(IsDoNotSell())};
    for (const auto& [key, value] : _parameters)
        lines.push_back(key + " = " + value);
    for (const auto& [name, unit] : _units)
    {
        lines.push_back(SwitchName(unit.Format) + " " + unit.Id + ": " + DescribeState(unit));
        for (const auto& [key, value] : unit.Parameters)
            lines.push_back("    " + key + " = " + value);
        for (const auto& [key, value] : unit.LocalParameters)
            lines.push_back("    " + key + " (local)");
    }
    _presenter.ShowDebugger(std::move(lines));
}
