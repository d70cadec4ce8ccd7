#pragma once

#include "app/journeys/JourneyWorldPart.h"
#include "services/store/LocalStore.h"

// The store in journeys, and the functions for purchases.
class JourneyStore : public JourneyWorldPart
{
public:
    void Reset(const Json& options) override;
    void AfterStart(App& app) override;
    void AddJourneyFunctions(JourneyFunctions& functions) override;

private:
    void SetOptions(const Json& options);

    LocalStoreOptions _options;
    Ref<LocalStore> _store;
};
