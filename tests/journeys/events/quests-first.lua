-- A new player meets the quests: the first reward comes with level 11, and is explained in level 12.
require "way/quests"

comeBack(8)
online(false)
dismiss()
check(not visible "QuestsButton" and quest "a03".progress == 0)
play()
reach(11)
stands("a03", "InProgress", 0, 2)
stands("a06", "InProgress", 0, 1)
check(not visible "QuestsButton" and #quests "Daily" == 0)

-- The quest counts with the last word, but nothing covers the celebration.
solve()
stands("a03", "GetReward")
while not visible "FinalScreen" do
    check(not visible "QuestNotificationDialog" and not visible "QuestsButton")
    frame()
end
runUntil(function() return visible "QuestNotificationDialog" end, 2)
run(0.6)
picture "toast.png"
dismiss()
tapSoon "ContinueButton"
runUntil(function() return reported "quest_tutorial_show" == 1 end, 10)
run(1)
picture "button-tip.png"
local before = coins()
tap "QuestsButton"
runUntil(function() return visible "Explanation" end)
run(1)
picture "dialog-tip.png"
tap "a03/TakeButton"
run(4)
check(coins() == before + 10 and text "a03/Progress" == "0/25" and not visible "Explanation")
stands("a03", "InProgress", 1, 0)
back()
run(1)
reach(13)
check(reported "quest_tutorial_show" == 2)

-- Twelve hours later the daily quests open while the player looks at them.
open "QuestsDialogController"
run(1)
check(visible "DailyQuests/Locked" and not visible "WeeklyChest")
clock "2026-03-02T22:30:00"
run(1)
check(#quests "Daily" == 3 and visible "d01" and visible "WeeklyChest" and not visible "DailyQuests/Locked")
