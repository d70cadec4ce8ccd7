-- Quests are completed by playing, videos, the helm, the shop and links. Their toasts appear one by one.
require "way/quests"
require "way/shop"

quester({"d01", "d04", "d02", "d03"})
standAt({}, {d01 = 4, d04 = 2, a03 = 2, a05 = 100})
play()
dismiss()
solve()
for _, id in ipairs{"d01", "d04", "a03"} do stands(id, "GetReward") end
check(quest "a05".progress > 100)
local toasts = {}
runUntil(function()
    local shown = visible "QuestNotificationDialog" and text "QuestNotificationDialog" or ""
    if shown ~= "" and shown ~= toasts[#toasts] then toasts[#toasts + 1] = shown end
    return #toasts == 3
end, 30)
same(table.concat(toasts, "|"), "Finish 5 levels|3 levels without a slip|Finish 3 levels")

-- A wrong word spoils only its own level. The helm's second spin is paid for with a video.
quester({"d04", "d02", "d03"})
videos "watched"
play()
dismiss()
tap "RouletteButton"
run(1)
for _, button in ipairs{"SpinButton", "VideoSpinButton"} do
    tapSoon(button)
    run(1)
    runUntil(function() return visible "HelmWheel" and visible "Buttons" end)
end
stands("d03", "GetReward")
stands("d02", "GetReward")
dismiss()
swipe(wrong())
run(1)
solve()
stands("d04", "InProgress", 0, 0)

-- A purchase, and pages outside the game. Without a link a quest is not offered. Without a network its link does
-- nothing.
local function questJson(id) return '{"quest_id":"' .. id .. '","fixed_reward":{"Coins":7}}' end
quester({}, {settings = {
    OtherGameNames = {"Tide Pool", "Gull Rock"}, OtherGameLinks = {"https://a.example/1", "https://a.example/2"},
    InstagramLink = "https://a.example/page"}})
publish("quests", '{"install_quests":{"max_count":2,"quests":[' .. questJson "i01" .. "," .. questJson "i02" .. ']},' ..
    '"social_quests":{"max_count":1,"quests":[' .. questJson "s02" .. ']},' ..
    '"additional_quests":{"max_count":3,"quests":[' .. questJson "a01" .. ']}}')
same(table.concat(quests "Additional", " "), "a01")
openQuests()
picture "links.png"
online(false)
tap "i01/ActionButton"
run(3)
stands("i01", "InProgress")
online(true)
local before = coins()
for _, id in ipairs{"i01", "i02", "s02"} do
    tapSoon(id .. "/ActionButton")
    tapSoon(id .. "/TakeButton")
    stands(id, "Complete")
    run(2)
end
same(coins(), before + 21)
tap "a01/ActionButton"
run(2)
buy "coins_2"
stands("a01", "GetReward")

-- A quest whose saved step does not exist is not shown, and nothing breaks.
quester({"d01"})
standAt({a03 = 1}, {a05 = -5}, {a03 = 99, a05 = -1})
check(not visible "QuestsButton/Badge")
openQuests()
check(not visible "a03" and text "a05/Progress" == "0/150")
fumble(80, 1)
run(5)
dismiss()
