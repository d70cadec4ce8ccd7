-- Quests that are completed in the daily level, in the dive, with helpers, with trophies and day by day.
require "way/quests"
require "way/daily"
require "way/dive"

local Wednesday = "2026-03-04T10:00:00"

local function awaitToast()
    runUntil(function() return visible "QuestNotificationDialog" end, 20)
    run(0.5)
    return text "QuestNotificationDialog"
end

-- Three stars complete the quest. With fewer, it has failed for the day.
for _, case in ipairs{{catchAll, "GetReward"}, {missFish, "Fail"}} do
    quester({"d05", "d01"}, {levels = 15, date = Wednesday})
    toCalendar()
    startDay()
    case[1]()
    stands("d05", case[2])
    stands("d01", "InProgress", 0, 1)
    check((stars "2026-03-04" == 3) == (case[2] == "GetReward") and quest "a05".progress == 0)
    if case[2] == "GetReward" then check(awaitToast() == "Daily level with three stars") end
end

quester({"d06"}, {levels = 21, date = Wednesday})
toMap()
startDiveLevel()
solveCrossword()
stands("d06", "InProgress", 0, 1)
tapSoon "DiveFinalScreen/ContinueButton"
run(2)
awaitCrossword()
solve()
stands("d06", "GetReward")
check(awaitToast() == "Dive 2 levels deep")

-- The quest for helpers is offered once another goal is completed.
quester({}, {date = Wednesday, saved = {_CoinsAmount = protected(5000)}})
standAt({a03 = 1}, {a04 = 3, a05 = 149, a06 = 2}, {a03 = 5})
openQuests()
tapSoon "a03/TakeButton"
dismiss()
check(table.concat(quests "Additional", " ") == "a04 a05 a06")
play()
dismiss()
help(1)
stands("a04", "InProgress", 0, 4)
help(1)
stands("a04", "GetReward")
dismiss()
solve()
stands("a05", "GetReward")
frame()
comeAgain "2026-03-05T10:00:00"
stands("a06", "GetReward")

-- A copy from the cloud restores the steps of the quests, and the reward that is waiting.
local cloudPhrase = "sand and salt"
quester({}, {levels = 30, date = Wednesday})
standAt({a05 = 1}, {a03 = 17}, {a03 = 2, a05 = 1})
check(cloudSave("Ann", cloudPhrase))
kill()
os.execute("rm " .. dataFolder() .. "/player.dat*")
restart()
run(4)
check(cloudSave("Ann", cloudPhrase))
run(3)
stands("a03", "InProgress", 2, 17)
stands("a05", "GetReward", 1)
