-- The tip at a new tab has to be followed, but dismiss() gets a journey past it and back to the cove.
start{server = true, saved = {
    _ApplicationOpensCount = 3, _ApplicationVersion = 50900000, _l_TotalLevelId_en = 30, _IsWelcomeGiftCollected = 1}}
dismiss()
local mechanics = {Tournament = true}
for _, name in ipairs{"CustomEvent", "Crossword", "Leaderboard", "Teams", "DailyBonus", "Roulette", "CalendarOld",
    "CalendarNew", "RewardRoad", "RewardedHintTutorial", "RvCellHint", "KnowledgeEvent", "ActivitiesBlock", "ShopGift"} do
    mechanics[name] = false
end
remote("soft_launch_config", {version = "9.0.0", config = {mechanics = mechanics}})
run(1)
restart()
runUntil(function() return visible "NavBar/Tournament/TutorialCursor" end, 10)
dismiss()
check(not visible "TutorialCursor")
tap "PlayButton"
runUntil(function() return screen() == "level" end, 3)

-- With six tabs, the tip still fits on the screen.
require "way/veteran"
comeBack(24, {server = true})
dismiss()
mechanics.Leaderboard, mechanics.Crossword = true, true
remote("soft_launch_config", {version = "9.0.0", config = {mechanics = mechanics}})
run(1)
kill()
save("_l_TotalLevelId_en", protected(26))
restart()
runUntil(function() return visible "NavBar/Tournament/TutorialCursor" end, 10)
run(0.5)
picture "six-tabs.png"
check(#faults() == 0, table.concat(faults(), " | "))
dismiss()
