-- Views of the panel that only have an effect once a feature is prepared for them.
require "way/developer"
require "way/shop"

local function minutesOf(timer)
    return tonumber(saved("_t_" .. timer):match '"Interval":(%d+)') / 600000000
end

comeBack(20, {saved = {_RewardRoadStep = 2, _SalePreviousPromotionId = "sale_start",
    _RewardRoadRewards = '[' .. ('{"Type":"Free","Item":"Coins","Count":5}'):rep(3, ",") .. ']'}})
local box = {MinCoins = 300, MaxCoins = 500, CoinsPerLevel = 10, Timer = 2}
publish("piggy_bank_config", {MoneyBoxes = {{Id = "money_box_1", Parameters = box}, {Id = "money_box_2", Parameters = box}}})
publishPromotions()
openPanel "Rewards"
apply("Tier", "1")
apply("Coins", "90")
apply("Minutes", "1.5e1")
check(saved "_MoneyBoxId" == protected(1) and saved "_StoredMoneyBoxCoins" == protected(90) and minutesOf "money_box" == 15)
check(saved "_RewardRoadStep" == 2)
apply "RewardRoadCheatsView/Reset"
check(saved "_RewardRoadStep" == 0)

-- Offers keep their counts and are made older.
openPanel "Shop"
save("_OfferShowSettings_instant", '{"ShowCount":3,"RefuseCount":2}')
for row, day in pairs{ProfitPack = "2026-02-27", Reset = "2026-02-20"} do
    apply(row)
    local shown = saved "_OfferShowSettings_instant"
    check(shown:find '"ShowCount":3' and shown:find '"RefuseCount":2' and shown:find(day, 1, true), shown)
end
apply "StarterPack"
check(saved "_SalePreviousPromotionId" == "")
apply("Minutes", "3")
check(minutesOf "StoreActivities" == 3)
apply "Activities"
check(minutesOf "StoreActivities" >= 60)
apply "Fail"
closePanel()
openShop()
buy "coins_2"
check(exceptions()[1]:find "Purchasing restore test.")
dismiss()

-- The resource balance refuses changes until it is switched on.
comeBack(60)
openPanel "Player"
choose("Segment", "Middle")
openPanel "Rewards"
apply("Deviation", "0,25")
run(0.6)
check(text "LayerNotificationDialog" == "Система баланса ресурсов не активна")
local balance = documents().resource_balance_system_config
balance = balance:gsub('"version":"%d+', '"version":"9'):gsub('"Enabled":false', '"Enabled":true')
remote("resource_balance_system_config", balance)
run(4)
choose("Log", "Full")
apply("Deviation", "0,25")
check(saved "_ResourceBalanceData":find "0.25" and saved "_ResourceBalanceLogType" == 2)
apply "Update"
check(saved "_ResourceBalanceData":find ":60,", saved "_ResourceBalanceData")
closePanel()

-- A video whose result is ignored ends only at its limit.
comeBack(20)
videos "watched"
for _, ended in ipairs{0, 2} do
    openPanel "Ads"
    tap "Reward/Switch"
    closePanel()
    runUntil(function() return adReady "rewarded" end, 120)
    check(video "Store")
    run(8)
    check(videoCounts().ended == ended)
    run(5)
end

-- The animation of hints, and the logs.
openPanel "Play"
choose("Animation", "Bubble")
openPanel "Reports"
apply "Log"
check(logged "Firebase Custom Definitions White List:" == 1)
openPanel "System"
tap "LuaLogCheatView/Log/Switch"
openPanel "Reminders"
tap "Log/Switch"
choose("Interval", "Day_3_0")
apply "Update"
run(1)
check(logged "Reset: intervalType" == 1 and logged "Register: intervalType = Day_3_0, notificationId = gift_coins" == 1)
check(logged "methodName = getDay_3_0, value = gift_coins" == 1)
apply "UpdateAll"
run(4)
check(logged "Reset: intervalType" == 1 + 41)
closePanel()
play()
dismiss()
tap "Hint1Button"
runUntil(function() return visible "HintUseBubbleView" end, 2)
run(2)

-- Fields that have no button of their own. Whatever is typed into them, levels can be played.
for page, rows in pairs{Play = {"MinRadius", "MaxRadius", "LetterRadius", "InputRadius", "DeadZoneAngle"},
    ["Auto-play"] = {"StartDelay", "WordInterval", "LetterInterval", "HintInterval"}} do
    comeBack(2)
    openPanel(page)
    for _, value in ipairs(BadInputs) do
        for _, row in ipairs(rows) do fill(row .. "/Field", value) end
        if page == "Auto-play" then apply "All" end
    end
    if page == "Auto-play" then
        for _, row in ipairs(rows) do fill(row .. "/Field", "0.1") end
        apply "All"
    end
    closePanel()
    play()
    autoplay(1)
    dismiss()
end
