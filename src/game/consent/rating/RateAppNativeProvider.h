#pragma once

#include "base/tasks/Task.h"

#include <string>

class IReviewService;

struct NativeRateAppRequestResult
{
    // Only means that the store's dialog ran, not that the player has rated the game.
    bool IsSuccess = false;
    std::string Error;
};

class IRateAppNativeProvider
{
public:
    virtual ~IRateAppNativeProvider() = default;
    virtual Task<NativeRateAppRequestResult> Request() = 0;
};

// Lets the store ask for the rating.
class AndroidRateAppNativeProvider : public Object, public IRateAppNativeProvider
{
public:
    explicit AndroidRateAppNativeProvider(IReviewService& review) : _review(review) {}

    Task<NativeRateAppRequestResult> Request() override;

private:
    IReviewService& _review;
};

// Asks nobody and succeeds.
class MockRateAppNativeProvider : public Object, public IRateAppNativeProvider
{
public:
    Task<NativeRateAppRequestResult> Request() override;
    void OnDialogClosed() {}
};
