-- A video pays exactly once, whatever the service does, and however the game ends while it plays.
require "way/ads"

-- Watched to the end.
beginWithVideo{ads = {viewer = "hand"}}
check(heard "MainThemeMusic" and video "Store")
frame()
check(not heard "MainThemeMusic")
check(adOnScreen() == "rewarded" and text "AdCountdown" == "Reward in 15 s" and saved "_AdCreativeType" == 1)
run(5.1)
pause()
run(60)
resume()
check(text "AdCountdown" == "Reward in 10 s", "the countdown ran on while the game was paused")
tap "HouseAd"
run(10)
check(text "AdCountdown" == "Your reward is ready")
run(30)
counts(0, 0, "it never closes by itself")
back()
run(0.2)
counts(1, 1, "watched")
check(heard "MainThemeMusic")
settled()

-- All reports about one video have the same id, and each comes once.
local finished = last(biReports "ad_finished")
check(finished.status == "success" and finished.is_reward_received and finished.is_clicked and finished.is_user_returned)
check(finished.placement == "RewardedVideoStore" and finished.additional_info.network == "House")
for _, name in ipairs{"ad_requested", "ad_loaded", "ad_started"} do
    local same = 0
    for _, report in ipairs(biReports(name)) do
        if report.tracking_id == finished.tracking_id then same = same + 1 end
    end
    check(same == 1, name .. " came " .. same .. " times")
end
check(reported "ad_rewarded_click" == 1 and reported "rewarded_video_finished" == 1)

-- Closed a second too early.
waitFor "rewarded"
check(video "Store")
run(14)
tap "AdCloseButton"
run(2.5)
counts(1, 2, "closed early")
check(not visible "NotificationDialog" and reported "rewarded_video_finished" == 1)
settled()

-- Events get lost, come late and come twice.
local paid, ended = 1, 2
for number, faults in ipairs{
    {lose = {"reward"}}, {late = {reward = 1}}, {late = {reward = 5}}, {twice = {"reward"}},
    {lose = {"hidden"}}, {twice = {"hidden"}}, {lose = {"reward", "hidden"}},
} do
    ads{viewer = "watch", lose = {}, late = {}, twice = {}}
    ads(faults)
    waitFor "rewarded"
    check(video "Store")
    run(11)
    paid, ended = paid + 1, ended + 1
    counts(paid, ended, "fault " .. number)
    settled()
end
ads{lose = {}, showFails = true}
waitFor "rewarded"
check(video "Store")
check(not video "Store", "a double click starts a second video")
run(3.1)
counts(paid, ended + 2, "a failed show")
check(last(biReports "ad_finished").status == "display_failed")
ads{showFails = false}
waitFor "rewarded"
check(video "Store")
run(0.5)
counts(paid + 1, ended + 3, "after a failed show")

-- No new video can be loaded although the player is online.
waitFor "rewarded"
run(1)
ads{fill = {rewarded = 0}}
check(video "Store")
run(12)
check(reported "rv_loading_fail_after_rv_shown" >= 1)

-- Offline the last video is used up, and the game rarely asks for more.
beginWithVideo()
online(false)
check(video "Store")
run(1)
check(not adReady "rewarded" and not video "Store" and visible "NotificationDialog")
local function requests()
    local count = 0
    for _, report in ipairs(biReports "ad_requested") do
        if report.ad_type == "rewarded" then count = count + 1 end
    end
    return count
end
local before, minutes = requests(), long() and 60 or 5
run(minutes * 60)
check(requests() - before < minutes + 10, requests() - before .. " requests")
online(true)
runUntil(function() return adReady "rewarded" end, 65)

-- The process is killed during a video, in the middle of a level.
beginWithVideo{ads = {viewer = "hand"}}
swipe(words()[1])
run(2)
local left = #words()
check(video "Store")
run(20)
kill()
restart()
run(8)
play()
counts(0, 0, "killed")
check(#words() == left and reported "last_creative_info" == 1)
check(#biReports "ad_finished" == 1 and biReports("ad_finished")[1].is_user_returned == false)
settled()
restart()
run(8)
check(reported "last_creative_info" == 0 and #biReports "ad_finished" == 0)

-- If the game crashes during a video, the video is reported with that crash, once. The next video that is cut off is
-- not.
waitFor "rewarded"
check(video "Store")
run(5)
local begun = last(biReports "ad_started")
crash()
restart()
run(8)
local crashed, told = biReports "ad_finished", biReports "crash_info"
check(#crashed == 1 and #told == 1 and crashed[1].status == "crash" and crashed[1].is_user_returned == nil)
check(crashed[1].tracking_id == begun.tracking_id and crashed[1].crash_id == told[1].crash_info.crash_id)
counts(0, 0, "crashed")
settled()
waitFor "rewarded"
check(video "Store")
run(5)
kill()
restart()
run(8)
check(#biReports "ad_finished" == 1 and biReports("ad_finished")[1].status == "success")

-- The player closes the window during a video: it pays if it has already earned its reward.
for _, seconds in ipairs{5, 16} do
    waitFor "rewarded"
    check(video "Store")
    run(seconds)
    restart()
    run(8)
end
check(videoCounts().paid == 1 and reported "last_creative_info" == 0)
settled()
