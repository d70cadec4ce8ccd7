#pragma once

// The keys of the client's own saved data.
namespace Bi::BiSavedKeys
{
constexpr const char* Config = "config";
constexpr const char* ActiveDay = "ActiveDay";
constexpr const char* LastSessionDate = "LastSessionDate";
constexpr const char* AppsflyerId = "AppsflyerId";
constexpr const char* AppmetricaId = "AppmetricaId";
constexpr const char* FirestoreId = "FirestoreId";
constexpr const char* CountryCode = "CountryCode";
constexpr const char* FirstLaunchDate = "FirstLaunchDate";
constexpr const char* InstallBuildNumber = "InstallBuildNumber";
constexpr const char* InstallBuildVersion = "InstallBuildVersion";
constexpr const char* SessionNumber = "SessionNumber";
constexpr const char* TotalPlayTimeSeconds = "TotalPlayTimeSeconds";
constexpr const char* LastSessionPlayTimeSeconds = "LastSessionPlayTimeSeconds";
constexpr const char* NeedTrackFirstLaunch = "NeedTrackFirstLaunch";
constexpr const char* NeedTrackNewSession = "NeedTrackNewSession";
constexpr const char* NeedTrackLastSession = "NeedTrackLastSession";
constexpr const char* LastSessionTrackedTime = "LastSessionTrackedTime";
constexpr const char* EndSessionEventData = "EndSessionEventData";
constexpr const char* IsTest = "IsTest";
constexpr const char* AbTestGroup = "AbTestGroup";
constexpr const char* TestValidatorEnabled = "TestValidatorEnabled";
constexpr const char* TestValidatorReceivedEventsIdMap = "TestValidatorReceivedEventsIdMap";
constexpr const char* TestValidatorSentEventsIdMap = "TestValidatorSentEventsIdMap";
}
