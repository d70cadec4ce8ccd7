#include "kit/config/documents/JsonFileProviders.h"
#include "kit/config/ConfigurationFixture.h"

TEST_F(ConfigurationFixture, DocumentsComeFromTheGameAndFromThePlayer)
{
    const AppDefaultJsonFileProvider packaged(Texts);
    EXPECT_TRUE(packaged.IsExists("Configs/rating_combo.json"));
    EXPECT_NE(packaged.Read("Configs/rating_combo.json"), "");
    EXPECT_EQ(packaged.Read("Configs/absent.json"), "");

    const PersistentDataPathJsonFileProvider own(PlayerFiles);
    own.Write("mine.json", "{}");
    own.Write("../outside.json", "{}");
    EXPECT_FALSE(std::filesystem::exists(Folder.Path().parent_path() / "outside.json"));
    const Task<std::string> text = own.ReadAsync("mine.json");
    EXPECT_FALSE(text.IsEnded());
    Steps(2);
    EXPECT_EQ(text.Result(), "{}");
    EXPECT_EQ(own.Read("absent.json"), "");
}
