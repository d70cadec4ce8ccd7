#pragma once

#include "base/container/Container.h"
#include "base/geometry/Geometry.h"
#include "base/random/Random.h"
#include "services/ads/HouseAdsPresenter.h"
#include "services/ads/MediationSdk.h"
#include "services/ads/MediationSwitches.h"

#include <variant>

class Archive;
class Clocks;
class Device;
class Files;
class IStoredConsent;

// An entry in the log of the local mediation: a command, an event, or what the player saw.
struct MediationLogEntry
{
    // Seconds of real time.
    double Time = 0;
    // Commands: "start", "load", "show". What the player saw: "opened", "watched" (to its end), "closed", "strip".
    // Events have the names that MediationSwitches uses, or "displayed" and "expired"; "lost …" is an event that was
    // not sent.
    std::string What;
    std::string AdUnit;
    // Which show of the unit the entry belongs to, counted from 1. 0 means none.
    int Show = 0;
};

// A local stand-in for the mediation. Its advertisements are postcards of our own game, and it sends nothing anywhere.
// Answers take real time. It has random numbers of its own, so that advertisements never change a level.
class LocalMediation : public Object, public IMediationSdk, public ITickable
{
public:
    // All that it knows of one ad unit.
    struct Unit
    {
        MediationFormat Format;
        std::string Id;
        std::map<std::string, std::string> Parameters;
        std::map<std::string, std::any> LocalParameters;
        std::string Placement;
        std::string CustomData;

        bool IsLoading = false;
        // Loaded and not shown yet.
        MediationAdPtr Ad;
        double LoadedAt = 0;
        int Shows = 0;

        // Only for banners from here on. Destroying a banner increases Generation, so that loads which began earlier
        // are ignored.
        int Generation = 0;
        bool IsCreated = false;
        bool IsShown = false;
        bool IsAutoRefreshing = true;
        double RefreshAt = 0;
        // What the banner contains, even while it is hidden. Ad replaces it as soon as possible.
        MediationAdPtr BannerAd;
        bool IsBannerAdSeen = false;
        std::variant<MediationBannerPosition, Vec2> Position;
        std::optional<float> Width;
        std::optional<Color> Background;
    };

    // The name of the extra parameter with the lowest accepted price, times 1000.
    static constexpr const char* FloorKey = "dT4Py";
    static std::vector<std::string> KnownUnits(MediationFormat format);

    // Without files, the consent flags are not saved.
    LocalMediation(
        MediationSwitches& switches, IHouseAdsPresenter& presenter, const Clocks& clocks, const Device& device,
        Files* files, const IStoredConsent* consentForm);

    // Called once a frame. Does everything that is due.
    void Tick() override;

    // For tests and other stand-ins.
    Event<MediationLogEntry> OnLogEntry;
    // Raised just before the switches decide whether an event is lost, repeated or late.
    Event<std::string> OnEventDue;
    void SetSeed(uint32_t seed) { _random.SetState(Random(seed).GetState()); }
    const Unit* FindUnit(MediationFormat format, const std::string& adUnit) const;
    const std::map<std::string, std::string>& Parameters() const { return _parameters; }
    const std::string& UserId() const { return _userId; }
    // Removes the advertisement that the unit has loaded but not shown.
    void DropAd(MediationFormat format, const std::string& adUnit);

    MediationCallbacks& Callbacks(MediationFormat format) override { return _callbacks[format]; }
    void InitializeSdk(std::optional<std::vector<std::string>> adUnits) override;
    bool IsInitialized() const override { return _configuration != nullptr; }
    MediationConfigurationPtr GetSdkConfiguration() const override { return _configuration; }
    void SetUserId(const std::string& userId) override { _userId = userId; }
    void SetExtraParameter(const std::string& key, std::optional<std::string> value) override;
    // Its advertisements have no sound.
    bool IsMuted() const override { return true; }
    bool IsTablet() const override;
    void ShowMediationDebugger() override;

    void SetHasUserConsent(bool hasConsent) override;
    bool HasUserConsent() const override { return Consent().value_or(false); }
    bool IsUserConsentSet() const override { return Consent().has_value(); }
    void SetDoNotSell(bool isForbidden) override;
    bool IsDoNotSell() const override { return _flags.DoNotSell; }

    void LoadAd(MediationFormat format, const std::string& adUnit) override;
    void SetAdExtraParameter(
        MediationFormat format, const std::string& adUnit, const std::string& key, const std::string& value) override;
    void SetAdLocalExtraParameter(
        MediationFormat format, const std::string& adUnit, const std::string& key, std::any value) override;
    bool IsAdReady(MediationFormat format, const std::string& adUnit) const override;
    void ShowAd(
        MediationFormat format, const std::string& adUnit, const std::string& placement,
        const std::string& customData) override;

    void CreateBanner(const std::string& adUnit, MediationBannerPosition position) override;
    void CreateBanner(const std::string& adUnit, float x, float y) override;
    void ShowBanner(const std::string& adUnit) override;
    void HideBanner(const std::string& adUnit) override;
    void DestroyBanner(const std::string& adUnit) override;
    void SetBannerAutoRefresh(const std::string& adUnit, bool isEnabled) override;
    void SetBannerPlacement(const std::string& adUnit, const std::string& placement) override;
    void SetBannerWidth(const std::string& adUnit, float width) override { Banner(adUnit).Width = width; }
    void SetBannerBackgroundColor(const std::string& adUnit, Color color) override;
    void SetBannerCustomData(const std::string& adUnit, const std::string& customData) override;
    bool HasBannerAd() const override;

private:
    struct ConsentFlags
    {
        std::optional<bool> HasUserConsent;
        bool DoNotSell = false;

        void Fields(Archive& a);
    };

    // Which card a format loads next, and which it showed last.
    struct CardRotation
    {
        size_t Next = 0;
        std::string LastShown;
    };

    Unit& UnitOf(MediationFormat format, const std::string& adUnit);
    void RunAfter(double seconds, std::function<void()> work);
    // Raises the event as often and as late as the switches say. An event of a show is dropped once the unit's next
    // show has begun.
    void Send(const std::string& event, const Unit* unit, int show, std::function<void()> raise);
    void AddLogEntry(std::string what, const Unit* unit = nullptr, int show = 0);
    std::optional<bool> Consent() const;
    void SaveFlags();

    void FinishLoad(Unit& unit, double seconds);
    // 0 when there is an advertisement.
    int FindLoadError(const Unit& unit);
    void TakeNewAd(Unit& unit, double seconds);
    void ReplaceExpiredAd(Unit& unit);
    bool IsWithheld(const Unit& unit) const;
    Task<> Present(Unit* unit, MediationAdPtr ad);

    Unit& Banner(const std::string& adUnit) { return UnitOf(MediationFormat::Banner, adUnit); }
    void Create(Unit& banner);
    void UpdateBanner(Unit& banner);
    void UpdateStrip();
    void NotifyForShownAd(const std::string& event, Event<std::string, MediationAdPtr>& callback, const Unit& banner);

    MediationSwitches& _switches;
    IHouseAdsPresenter& _presenter;
    const Clocks& _clocks;
    const Device& _device;
    Files* _files;
    const IStoredConsent* _consentForm;

    Random _random{0xAD5};
    std::multimap<double, std::function<void()>> _scheduled;
    std::map<MediationFormat, MediationCallbacks> _callbacks;
    std::map<std::pair<MediationFormat, std::string>, Unit> _units;
    std::map<MediationFormat, CardRotation> _cardRotations;
    std::map<std::string, std::string> _parameters;
    MediationConfigurationPtr _configuration;
    std::string _userId;
    ConsentFlags _flags;
    MediationAdPtr _strip;
};
