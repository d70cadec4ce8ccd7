#include "app/developer/cheats/CheatPages.h"

#include "base/log/Dbg.h"
#include "base/text/Letters.h"
#include "base/text/Split.h"
#include "engine/preferences/Preferences.h"
#include "game/account/FirestoreProvider.h"
#include "game/analytics/AnalyticsPlayerSettings.h"
#include "game/analytics/AppAnalytics.h"
#include "game/analytics/attribution/ConversionDataUserProperty.h"
#include "game/analytics/attribution/IConversionDataProvider.h"
#include "game/analytics/providers/FirebaseAnalyticsProvider.h"
#include "services/desktop/Clipboard.h"

namespace
{
constexpr std::string_view DebugLogingTag = "[DebugLoging]";
}

// Sets an invented media source, which replaces the known one.
struct FakeConversionPropertySetParameters : ConversionPropertySetParameters
{
    explicit FakeConversionPropertySetParameters(std::string mediaSource)
    {
        PropertyType = ConversionPropertyType::MediaSource;
        PropertyValue = std::move(mediaSource);
        ForceOverwrite = true;
    }

    bool IsValid() const { return true; }
};

class MediaSourceCheatView : public CheatsView<AnalyticsPlayerSettings, ConversionDataUserProperty>
{
public:
    void Initialize() override
    {
        Rows()
            .Field("Source", "Media source", [this](InputField& field) { Apply(field.Text()); })
            .SetText(Use<AnalyticsPlayerSettings>().MediaSource);
    }

private:
    void Apply(const std::string& source)
    {
        Use<AnalyticsPlayerSettings>().MediaSource = source;
        Use<ConversionDataUserProperty>().SendConversionProperty(FakeConversionPropertySetParameters(source), "");
    }
};

class DeepLinkCheatsView : public CheatsView<Preferences, AppAnalytics>
{
public:
    void Initialize() override
    {
        Rows().Field("InstallId", "Install id", [this](InputField& field) { SetInstallId(ToUpper(field.Text())); });
        Rows().Action(
            "Reset", "Links that were used", "Forget",
            [this] { Use<Preferences>().SetString(UsedDeepLiknGuidsPropertyName, ""); });
    }

private:
    static constexpr const char* UniqueInstallIdName = "_UniqueInstallId";
    static constexpr const char* UsedDeepLiknGuidsPropertyName = "_UsedDeepLinkGuids";

    void SetInstallId(const std::string& id)
    {
        Use<Preferences>().SetString(UniqueInstallIdName, id);
        Use<AppAnalytics>().TrackInstallId(id);
    }
};

class LogingPanelCheatView : public CheatsView<>
{
public:
    void Initialize() override
    {
        Rows().Action(
            "Log", "Properties that the cloud keeps", "Log",
            []
            {
                Dbg::Log(
                    DebugLogingTag,
                    "Firebase Custom Definitions White List:", Join(FirebasePropertiesWhiteList::List(), ";"));
            });
    }
};

class FirebaseIdCheatView : public CheatsView<FirestoreProvider, IClipboard>
{
public:
    void Initialize() override
    {
        Rows()
            .Field(
                "Id", "User id", [this](InputField& field) { Use<IClipboard>().SetText(field.Text()); }, "Copy")
            .SetText(Use<FirestoreProvider>().UserDocumentId());
    }
};

void AddReportsCheats(CheatDialogPage& page)
{
    page.AddView<MediaSourceCheatView>("Where the player came from");
    page.AddView<DeepLinkCheatsView>("Deep links");
    page.AddView<LogingPanelCheatView>("Log");
    page.AddView<FirebaseIdCheatView>("Cloud");
}
