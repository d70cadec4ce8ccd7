#pragma once

#include "cloud/CloudTime.h"
#include "FrameFixture.h"
#include "services/cloud/CloudClientParts.h"

#include <list>

// Several devices without a game that share one cloud.
class CloudClientFixture : public FrameFixture
{
protected:
    struct Phone
    {
        Phone(std::shared_ptr<CloudCore> core, Clocks& clocks) : Transport(std::move(core)), Client(Transport, clocks)
        {
            Transport.Address = "https://cloud.example.org";
        }

        EmbeddedCloudTransport Transport;
        CloudClientParts Client;
    };

    CloudClientFixture()
    {
        CloudOptions options = EmbeddedCloudTransport::OptionsInMemory();
        options.HasOtherPlayers = true;
        options.UtcNow = [this] { return DateTime::FromTicks(MachineClock.UtcTicks(), DateKind::Utc) + CloudAhead; };
        Core = std::make_shared<CloudCore>(options);
        Core->Tick();
    }

    // Adds a device that is signed in anonymously.
    Phone& AddPhone()
    {
        Phone& phone = Phones.emplace_back(Core, Time);
        Finish(phone.Client.Auth.SignInAnonymously());
        return phone;
    }

    void AdvanceTime(double seconds)
    {
        for (int i = 0; i < seconds * 10; ++i)
            Step();
        Core->Tick();
    }

    template <class T>
    T Finish(const Task<T>& task)
    {
        for (int i = 0; i < 400 && !task.IsEnded(); ++i)
            Step();
        return static_cast<T>(task.Result());
    }

    template <class T>
    std::optional<CloudErrorCode> FailureOf(const Task<T>& task)
    {
        try
        {
            Finish(task);
            return std::nullopt;
        }
        catch (const CloudError& error)
        {
            return error.Code;
        }
    }

    const std::string Counter = "passed_levels/en/levels/level_1/counters/counter_0";
    TimeSpan CloudAhead;
    std::shared_ptr<CloudCore> Core;
    std::list<Phone> Phones;
};
