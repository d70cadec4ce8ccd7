#include "base/files/TemporaryFolder.h"
#include "FrameFixture.h"
#include "services/web/ScriptedHttpClient.h"
#include "services/web/WebResourceDownloader.h"
#include "services/web/ZipWebResources.h"
#include "ZipBuilder.h"

namespace
{
class WebResourceTest : public FrameFixture
{
protected:
    ScriptedHttpClient _web;
    WebResourceDownloader _downloads{_web};
};
}

TEST_F(WebResourceTest, DownloadsOneAfterTheOther)
{
    std::vector<DownloadEventType> states;
    _downloads.OnDownloadStateChangedEvent.Add([&](DownloadEventType state) { states.push_back(state); });
    _web.Handle("good", [](const HttpRequest&) { return ScriptedHttpClient::Ok("text"); });
    _web.Handle("bad", [](const HttpRequest&) { return ScriptedHttpClient::Status(404); });
    const auto first = _downloads.LoadText("good/1");
    const auto broken = _downloads.LoadText("bad");
    const auto last = _downloads.LoadText("good/2");
    for (int i = 0; i < 10; ++i)
    {
        Step();
        EXPECT_LE(_web.RequestedUrls().size(), 1u + first.IsEnded() + broken.IsEnded());
    }
    EXPECT_EQ(first.Result(), "text");
    EXPECT_EQ(last.Result(), "text");
    EXPECT_THROW(broken.Result(), std::runtime_error);
    EXPECT_EQ(states, (std::vector{DownloadEventType::Start, DownloadEventType::Finish}));
}

TEST_F(WebResourceTest, AnArchiveIsUnpackedOnce)
{
    struct Levels : LevelConfigZipWebResourceBase
    {
        using LevelConfigZipWebResourceBase::LevelConfigZipWebResourceBase;
        bool IsLevelsFolderValid() const override { return _files.Exists("Levels/en/7/one.json"); }
    };

    const TemporaryFolder folder;
    const Files files(folder.Path());
    int good = 0;
    int failed = 0;
    const auto download = [&](const std::vector<std::pair<std::string, std::string>>& entries)
    {
        BuildZip(folder.Path() / "served.zip", entries);
        const std::string body = *files.Read("served.zip");
        _web.Handle("levels", [body](const HttpRequest&) { return ScriptedHttpClient::Ok(body); });
        _downloads.AddToQueue(
            std::make_shared<Levels>("levels", files, "Levels/en/7", [&good] { ++good; }, [&failed] { ++failed; }));
        for (int i = 0; i < 4; ++i)
            Step();
    };
    download({{"a/..", "{}"}});
    EXPECT_EQ(failed, 1);
    EXPECT_FALSE(files.Exists("Levels/en/7"));
    download({{"a/one.json", "{}"}});
    download({{"a/one.json", "{}"}});
    EXPECT_EQ(good, 1);
    EXPECT_EQ(_web.RequestedUrls().size(), 2u);
    EXPECT_FALSE(files.Exists("Levels/en/7.zip"));
}

TEST_F(WebResourceTest, AServerThatNeverAnswersHoldsNobodyUp)
{
    _web.Handle("slow", [](const HttpRequest&) { return ScriptedHttpClient::Ok("late"); });
    _web.SetDelay(1000);
    const auto slow = _downloads.LoadText("slow");
    for (int i = 0; i < 40; ++i)
        Step(1);
    EXPECT_THROW(slow.Result(), std::runtime_error);
    EXPECT_FALSE(_downloads.IsDownloading());
}
