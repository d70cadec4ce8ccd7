#include "kit/widgets/WebImage.h"
#include "base/files/TemporaryFolder.h"
#include "base/files/WholeFile.h"
#include "engine/app/App.h"
#include "engine/drawing/pictures/Image.h"
#include "engine/resources/ResourceFolder.h"
#include "services/web/ScriptedHttpClient.h"
#include "services/web/WebRequestEngine.h"

#include <gtest/gtest.h>

namespace
{
// A start of the game with one picture on its screen.
struct WebRun
{
    explicit WebRun(const std::filesystem::path& folder)
        : Game({.Clock = std::make_unique<ManualClock>(), .DataFolder = folder, .Resources = ResourceFolder()})
    {
        Web.Handle("https://pictures/coin", [](const HttpRequest&) { return ScriptedHttpClient::Ok(PngFile()); });
        Web.Handle("https://pictures/page", [](const HttpRequest&) { return ScriptedHttpClient::Ok("<html>"); });
        Game.Services().BindInstance<ScriptedHttpClient, HttpClient>(Web);
        Game.Show(
            "Test",
            [](Stage& stage)
            {
                stage.Nodes.Root().Add<Image>("icons/coin");
                stage.Nodes.Root().Add<WebImage>();
            });
        Game.Step(0.02);
    }

    static std::string PngFile() { return ReadWholeFile(ResourceFolder() / "pictures" / "icon.png").value(); }

    // Loads the image, and returns how often the callback was called.
    int Load(const std::string& url)
    {
        int calls = 0;
        Root().Find<WebImage>()->LoadImage(url, [&calls] { ++calls; });
        for (int i = 0; i < 5; ++i)
            Game.Step(0.02);
        return calls;
    }
    std::string Shown() { return Root().Find<Image>()->PictureName(); }
    Node& Root() { return Game.CurrentStage()->Nodes.Root(); }

    ScriptedHttpClient Web;
    App Game;
};
}

TEST(WebImageTest, FetchesEachPictureOnce)
{
    const TemporaryFolder folder;
    {
        WebRun run(folder.Path());
        for (const char* broken : {"https://nowhere/", "https://pictures/page"})
            EXPECT_EQ(run.Load(broken), 0);
        EXPECT_EQ(run.Shown(), "icons/coin");
        EXPECT_EQ(run.Load("https://pictures/coin"), 1);
        EXPECT_NE(run.Shown(), "icons/coin");
        EXPECT_EQ(run.Load("https://pictures/coin"), 1);
        EXPECT_EQ(run.Web.RequestedUrls().size(), 3u);
    }
    WebRun next(folder.Path());
    EXPECT_EQ(next.Load("https://pictures/coin"), 1);
    EXPECT_TRUE(next.Web.RequestedUrls().empty());
}

TEST(WebImageTest, AnEarlierPictureDoesNotComeAfterNone)
{
    const TemporaryFolder folder;
    WebRun run(folder.Path());
    auto* image = run.Root().Find<WebImage>();
    image->LoadImage("https://pictures/coin");
    EXPECT_EQ(run.Load(""), 1);
    EXPECT_EQ(run.Shown(), "icons/coin");
}
