-- The days and weeks of the quests. No reward is lost or paid twice.
require "way/quests"

local function comeOn(date)
    comeAgain(date)
    dismiss()
end

-- The count of days in a row restarts after a day without play.
quester({"d01", "d06"})
comeOn "2026-03-03T10:00:00"
local days = quest "a06".progress
comeOn "2026-03-05T10:00:00"
check(days == 2 and quest "a06".progress == 1)

-- Midnight and the week's end pass while the list is open.
standAt({d01 = 1, d06 = 2}, {d01 = 5, d06 = 2, weekly_quest = 3}, {weekly_quest = 1})
openQuests()
check(visible "d01/TakeButton" and text "WeeklyChest/Progress" == "3/8" and text "a06/Progress" == "0/3")
clock "2026-03-06T00:00:01"
run(1)
check(text "d01/Progress" == "0/5" and text "d06/Progress" == "0/2" and text "WeeklyChest/Progress" == "3/8")
-- The row shows the new count.
check(text "a06/Progress" == "1/3")
clock "2026-03-09T00:00:01"
run(1)
check(text "WeeklyChest/Progress" == "0/5")

-- The new day also unlocks the quests in this language. Even so, the quests of that day are there.
standAt({d01 = 1}, {d01 = 5})
save("_IsGameElementUnLock_Quests_en", 0)
clock "2026-03-10T00:00:01"
run(1)
check(#quests "Daily" == 2)

-- The second chest completes the week. Further rewards do not lead to a third.
standAt({d01 = 1, a03 = 1}, {d01 = 5, weekly_quest = 7}, {weekly_quest = 1})
openQuests()
tap "d01/TakeButton"
tapSoon "RewardScreen/CollectButton"
run(6)
picture "week-complete.png"
tapSoon "a03/TakeButton"
run(6)
stands("weekly_quest", "Complete")
check(not visible "RewardScreen")

-- A reward that is taken while the full chest comes into view counts for the next chest.
standAt({d01 = 1, a03 = 1}, {d01 = 5, weekly_quest = 4})
openQuests()
tap "d01/TakeButton"
run(2.2)
pcall(tap, "a03/TakeButton")
tapSoon "RewardScreen/CollectButton"
dismiss()
stands("weekly_quest", "InProgress", 1, 1)

-- The game is killed around a reward that fills the first chest: whatever is not paid yet can still be collected.
quester({"d01"})
standAt({d01 = 1}, {d01 = 5, weekly_quest = 4})
openQuests()
local before = coins()
keepMoments(long() and 1 or 45)
tap "d01/TakeButton"
tapSoon "RewardScreen/CollectButton"
run(1)
local due = coins()
check(due == before + 5 + 35)
for moment in eachKill() do
    dismiss()
    openQuests()
    dismiss()
    check(coins() == due and quest "weekly_quest".step == 1, "killed at " .. moment .. ": " .. coins())
end

-- A player who leaves before the chest opens finds it there after the week is over. Then the next week begins.
quester({"d01"})
standAt({d01 = 1}, {d01 = 5, weekly_quest = 4})
openQuests()
tap "d01/TakeButton"
comeAgain "2026-03-12T10:00:00"
dismiss()
before = coins()
openQuests()
dismiss()
check(coins() == before + 35, "the chest was lost when its week ended")
run(1)
stands("weekly_quest", "InProgress", 0, 0)
