-- Killed at any frame, the player has or can still collect exactly what was due.
require "way/events"
require "way/quests"

-- A word with keepsakes.
joinTrading()
local placed = #marks()
keepMoments(1)
swipe(markPlaces()[1].word)
run(2.5)
for moment in eachKill() do
    enterLevel()
    check(keepsakes() + #marks() == placed and #nodes "Keepsake" == #marks(), "killed at " .. moment)
end

-- The player finds a word before the invitation appears.
comeBack(33)
dismiss()
tap "PlayButton"
runUntil(function() return visible "Wheel" and not locked() end)
swipe(words()[1])
tapSoon "StartButton"
dismiss()
local slots = markedSlots()
reopen()
check(slots ~= "" and markedSlots() == slots)

-- A trade: the first offer asks for five keepsakes and pays ten coins.
giveKeepsakes(5)
local before, owned = coins(), keepsakes()
tapSoon "TradeButton"
await(Market)
keepMoments(1)
trade()
for moment in eachKill() do
    dismiss()
    local paid = coins() - before
    check((paid == 0 or paid == 10) and keepsakes() == owned - paid // 2, "killed at " .. moment)
    same(saved "_CustomEvent_LastTradeIndex", 3 + paid // 10)
end

-- Two steps of the marathon.
joinMarathon()
marathonPoints(75)
before = coins()
keepMoments(1)
tapSoon "MarathonButton"
run(5)
for moment in eachKill() do
    dismiss()
    tapSoon "MarathonButton"
    dismiss()
    check(coins() == before + 20 and saved "_MarathonCurrentScore" == 75, "killed at " .. moment)
end

-- The last word of a level completes a quest and brings points. Either both count or neither does.
joinMarathon()
standAt({}, {a03 = 2, a05 = 0})
enterLevel()
while #words() > 1 do
    swipe(words()[1])
    run(1)
    dismiss()
end
local score = saved "_MarathonCurrentScore"
keepMoments(1)
swipe(words()[1])
run(6)
local final = {score = saved "_MarathonCurrentScore", trophies = quest "a05".progress}
check(final.score > score and final.trophies > 0)
for moment in eachKill() do
    if saved "_l_TotalLevelId_en" == protected(20) then
        stands("a03", "InProgress", 0, 2)
        check(saved "_MarathonCurrentScore" == score and quest "a05".progress == 0, "killed at " .. moment)
    else
        stands("a03", "GetReward", 0)
        check(saved "_MarathonCurrentScore" == final.score and quest "a05".progress == final.trophies, "killed at " .. moment)
    end
end
