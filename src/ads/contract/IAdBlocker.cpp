#include "ads/contract/IAdBlocker.h"

#include "base/json/Archive.h"

void AdBlockedDTO::Fields(Archive& a)
{
    a("UnitId", UnitId);
    a("AdNetwork", AdNetwork);
    a("CreativeId", CreativeId);
    a("AdFormat", AdFormat);
    a("ShouldLoadNewAd", ShouldLoadNewAd);
    a("BlockReasons", BlockReasons);
    a("ReportReasons", ReportReasons);
    a("UserDefinedApplication", UserDefinedApplication);
    a("UserDefinedDomain", UserDefinedDomain);
    a("AnalyzeResult", AnalyzeResult);
    a("TrackingId", TrackingId);
    a("StepName", StepName);
}
