#pragma once

#include "app/developer/cheats/CheatRows.h"

#include <tuple>

// Reads and changes the state of one feature, only through that feature's own operations.
class ICheatsView
{
public:
    virtual ~ICheatsView() = default;
    // Once, when the panel is made.
    virtual void Initialize() = 0;
    // Each time the panel opens.
    virtual void Setup() = 0;
};

// A view names the services that it uses, and makes its rows in Initialize:
//
//     class RewardRoadCheatsView : public CheatsView<RewardRoadController>
//     …
//     Rows().Action("Reset", "Back to the first step", "Reset", [&] { Use<RewardRoadController>().SetCurrentStep(0);
//     });
template <class... Services>
class CheatsView : public Component, public ICheatsView
{
public:
    void Construct(Services&... services) { _services.emplace(services...); }

    void Setup() override {}

protected:
    CheatRows Rows() const { return CheatRows(GetNode()); }

    // Throws an error if the view has not received its services.
    template <class T>
    T& Use() const
    {
        return std::get<T&>(_services.value());
    }

private:
    std::optional<std::tuple<Services&...>> _services;
};
