#include "services/cloud/transports/EmbeddedCloudTransport.h"

#include "base/log/Dbg.h"
#include "cloud/CloudError.h"
#include "cloud/database/Sqlite.h"
#include "cloud/PackagedCloud.h"
#include "engine/frame/Wait.h"
#include "engine/resources/ResourceFolder.h"

#include <atomic>

namespace
{
// Filled on any thread.
struct AwaitedAnswer
{
    CloudAnswer Answer;
    std::atomic<bool> HasArrived = false;
};

struct AnswerLimit
{
    AnswerLimit(double seconds, const CancelToken& token)
        : _stop(token),
          _wait(Wait::RealSeconds(seconds, _stop.Token()))
    {
    }
    ~AnswerLimit() { _stop.Cancel(); }

    bool IsOver() const { return _wait.IsEnded(); }

private:
    CancelSource _stop;
    Task<> _wait;
};
}

EmbeddedCloudTransport::EmbeddedCloudTransport()
    : EmbeddedCloudTransport(std::make_shared<CloudCore>(OptionsInMemory()))
{
}

CloudOptions EmbeddedCloudTransport::OptionsInFile(std::filesystem::path file)
{
    CloudOptions options = PackagedCloudOptions(ResourceFolder());
    options.OpenDatabase = [file = std::move(file)] { return OpenSqlite(file); };
    options.DatabaseThreads = 1;
    options.HasOtherPlayers = false;
    options.Log = [](const std::string& sentence) { Dbg::LogWarning("[Cloud]", sentence); };
    return options;
}

CloudOptions EmbeddedCloudTransport::OptionsInMemory()
{
    CloudOptions options = OptionsInFile({});
    options.DatabaseThreads = 0;
    options.IsHashCheap = true;
    return options;
}

Task<CloudAnswer> EmbeddedCloudTransport::Send(CloudRequest request, double timeLimit, CancelToken token)
{
    const auto awaited = std::make_shared<AwaitedAnswer>();
    const bool isSent = IsOnline && IsUp;
    if (isSent)
        Forward(
            std::move(request),
            [this, waiting = std::weak_ptr(awaited)](CloudAnswer answer)
            {
                const auto awaited = waiting.lock();
                if (!awaited || !IsOnline || !IsUp)
                    return;
                awaited->Answer = std::move(answer);
                awaited->HasArrived = true;
            });

    const AnswerLimit limit(timeLimit, token);
    const auto isDisconnected = [&] { return !isSent || !IsOnline || !IsUp; };
    co_await Wait::NextFrame(token);
    if (!awaited->HasArrived && !isDisconnected())
        co_await Wait::Until([&] { return awaited->HasArrived || isDisconnected() || limit.IsOver(); }, token);
    if (Delay > 0)
        co_await Wait::RealSeconds(std::min(Delay, timeLimit), token);
    if (!awaited->HasArrived || Delay > timeLimit)
        throw CloudError(CloudErrorCode::Unavailable, "The cloud cannot be reached.");
    co_return std::move(awaited->Answer);
}

void EmbeddedCloudTransport::Forward(CloudRequest request, CloudReply reply)
{
    if (IsThrottled && request.Path == "/v1/get")
        return reply({429, R"({"error":"TooMany","reason":"The cloud was asked too often."})"});
    const auto loss = _losses.extract(request.Path);
    if (loss && loss.mapped() == RequestLoss::Lost)
        return;
    request.Address = DeviceAddress;
    _core->Handle(request, loss ? [](CloudAnswer) {} : std::move(reply));
}
