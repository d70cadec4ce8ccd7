#include "kit/texts/ABTestLocalization.h"
#include "app/composition/Composition.h"
#include "kit/config/ConfigurationFixture.h"

namespace
{
class ABTestLocalizationTest : public ConfigurationFixture
{
};
}

TEST_F(ABTestLocalizationTest, RussianPlayersSeeTheTestedName)
{
    Start();
    auto& texts = Get<LocalizationUtils>();
    const auto& names = Get<ABTestLocalizationHelper>();
    texts.SetLocaleName("ru");
    EXPECT_EQ(names.KeyOf("{0}.PlayButton"), "Ruvuvovod.PlayButton");
    EXPECT_EQ(names.LocalizedString("{0}.PlayButton"), texts.LocalizedString("Ruvuvovod.PlayButton"));

    Cloud.Publish("Ruvuvovod_name_change", "Calendar");
    ConnectCloud();
    EXPECT_EQ(names.KeyOf("{0}.PlayButton"), "Calendar.PlayButton");
    texts.SetLocaleName("de");
    EXPECT_EQ(names.KeyOf("{0}.PlayButton"), "Ruvuvovod.PlayButton");
}
