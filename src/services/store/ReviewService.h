#pragma once

#include "base/enums/Enum.h"
#include "base/tasks/Task.h"

#include <string>

class BuildSettings;
class IOpener;

ENUM(ReviewErrorCode, NoError = 0, ErrorRequestingFlow = 1, ErrorLaunchingFlow = 2, PlayStoreNotFound = 3)

struct ReviewInfo
{
    ReviewErrorCode Error = ReviewErrorCode::NoError;
    // Only the service can read it.
    std::string Ticket;
};

// The store's own question for a rating. It never tells whether the player has rated.
class IReviewService
{
public:
    virtual ~IReviewService() = default;

    virtual Task<ReviewInfo> RequestReviewFlow() = 0;
    virtual Task<ReviewErrorCode> LaunchReviewFlow(ReviewInfo info) = 0;
};

// A desktop has no such question: the game's page in its store opens instead.
class LocalReviewService : public Object, public IReviewService
{
public:
    LocalReviewService(const BuildSettings& settings, IOpener& opener) : _settings(settings), _opener(opener) {}

    Task<ReviewInfo> RequestReviewFlow() override;
    Task<ReviewErrorCode> LaunchReviewFlow(ReviewInfo info) override;

private:
    const BuildSettings& _settings;
    IOpener& _opener;
};
