#include "ads/contract/AdFormatExtensions.h"

std::string AdFormatExtensions::AdFormatToString(AdFormat format)
{
    switch (format)
    {
    case AdFormat::Inter:
        return "interstitial";
    case AdFormat::Reward:
        return "rewarded";
    case AdFormat::AppOpen:
        return "appopen";
    case AdFormat::Banner:
        return "banner";
    case AdFormat::MREC:
        return "mrec";
    default:
        return "unknown";
    }
}
