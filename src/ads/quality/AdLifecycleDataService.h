#pragma once

#include "ads/quality/AdLifecycleDataModel.h"

#include <memory>

class Preferences;

// Keeps the ad that is on the screen, one of each format, so that the next start can report a show that never ended.
class IAdLifecycleDataService
{
public:
    virtual ~IAdLifecycleDataService() = default;

    virtual std::optional<AdLifecycleDataModel> GetReport(AdFormat format) = 0;
    virtual void SaveReport(AdFormat format, const AdLifecycleDataModel& model) = 0;
    virtual void DeleteReport(AdFormat format) = 0;
};

// Keeps the ads in the preferences. Throws if a record cannot be read or written.
class PrefsAdLifecycleDataService : public IAdLifecycleDataService
{
public:
    explicit PrefsAdLifecycleDataService(Preferences& preferences) : _preferences(preferences) {}

    std::optional<AdLifecycleDataModel> GetReport(AdFormat format) override;
    void SaveReport(AdFormat format, const AdLifecycleDataModel& model) override;
    void DeleteReport(AdFormat format) override;

private:
    static std::string Key(AdFormat format);

    Preferences& _preferences;
};

// Wraps another service so that it never throws: a record that causes an error is deleted.
class SafeAdLifecycleDataService : public IAdLifecycleDataService
{
public:
    explicit SafeAdLifecycleDataService(std::unique_ptr<IAdLifecycleDataService> inner) : _inner(std::move(inner)) {}

    std::optional<AdLifecycleDataModel> GetReport(AdFormat format) override;
    void SaveReport(AdFormat format, const AdLifecycleDataModel& model) override;
    void DeleteReport(AdFormat format) override;

private:
    std::unique_ptr<IAdLifecycleDataService> _inner;
};
