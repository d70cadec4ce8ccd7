-- Killed at any frame, the player has or can still collect exactly what was due.
require "way/events"
require "way/quests"

-- A word with keepsakes.
joinTrading()
local placed = #marks()
killedDuring(function() swipe(markPlaces()[1].word) run(2.5) end, function(moment)
    enterLevel()
    check(keepsakes() + #marks() == placed and #nodes "Keepsake" == #marks(), moment)
end)

-- A trade: the first offer asks for five keepsakes and pays five coins.
giveKeepsakes(5)
local before, owned = coins(), keepsakes()
tapSoon "TradeButton"
await(Market)
killedDuring(trade, function(moment)
    dismiss()
    local paid = coins() - before
    check((paid == 0 or paid == 5) and keepsakes() == owned - paid, moment)
    same(saved "_CustomEvent_LastTradeIndex", 3 + paid // 5)
end)

-- Two steps of the marathon.
joinMarathon()
marathonPoints(75)
before = coins()
killedDuring(function() tapSoon "MarathonButton" run(5) end, function(moment)
    dismiss()
    tapSoon "MarathonButton"
    dismiss()
    check(coins() == before + 10 and saved "_MarathonCurrentScore" == 75, moment)
end)

-- The last word of a level, which completes a quest and brings points: both count once.
joinMarathon()
standAt({}, {a03 = 2, a05 = 0})
enterLevel()
while #words() > 1 do
    swipe(words()[1])
    run(1)
    dismiss()
end
local score = saved "_MarathonCurrentScore"
local final
killedDuring(function()
    swipe(words()[1])
    run(6)
    final = {score = saved "_MarathonCurrentScore", trophies = quest "a05".progress}
end, function(moment)
    if saved "_l_TotalLevelId_en" == protected(20) then
        stands("a03", "InProgress", 0, 2)
        return check(saved "_MarathonCurrentScore" == score and quest "a05".progress == 0, moment)
    end
    stands("a03", "GetReward", 0)
    check(saved "_MarathonCurrentScore" == final.score and quest "a05".progress == final.trophies, moment)
end)
check(final.score > score and final.trophies > 0)
