-- Each of the seven seasons in its own week, in turn in three languages and formats. A short run plays three of them.
require "way/events"

local seasons = {
    {"Winter", "01-19"}, {"SpringVibes", "03-02"}, {"HolidayOfMiracles", "04-13"}, {"Summer", "06-08"},
    {"Autumn", "09-14"}, {"Halloween", "10-12"}, {"NewYear", "12-07"},
}
for number, season in ipairs(long() and seasons or {seasons[1], seasons[3], seasons[7]}) do
    local name, format = season[1], screens[number % 3 + 1]
    local function look(what)
        if long() then picture(what .. "-" .. name .. ".png") end
        check(#faults() == 0, name .. " " .. what .. ": " .. table.concat(faults(), " | "))
    end
    comeBack(33, {date = "2026-" .. season[2] .. "T10:00:00", language = format.language, size = format.size})
    dismiss()
    play()
    await "CustomEventStartDialogController"
    same(events()[1], "CustomEvent" .. name .. ":Restored")
    look "invitation"
    tap "StartButton"
    await(Market)
    look "explanation"
    dismiss()
    look "level"

    swipe(markPlaces()[1].word)
    run(3)
    check(keepsakes() == 1 and #nodes "Keepsake" == #marks() and not visible "TradeButton/Badge")
    giveKeepsakes(5)
    check(tonumber(text "TradeButton/Badge") >= 1)
    dismiss()
    tapSoon "TradeButton"
    await(Market)
    look "market"
    local before = coins()
    trade()
    check(coins() == before + 10 and #nodes "Offer" == 3)
end

-- The event finishes in the middle of a level: its keepsakes disappear, and the level goes on.
joinTrading()
swipe(markPlaces()[1].word)
run(1)
clock "2026-03-09T08:00:00"
run(3)
check(#events() == 0 and #marks() == 0 and #nodes "Keepsake" == 0 and keepsakes() == 0 and not visible "TradeButton")
finishLevel()

-- The event finishes while the chest of a trade is open: the chest is paid, and the market can be closed.
joinTrading()
giveKeepsakes(5)
tapSoon "TradeButton"
await(Market)
local before = coins()
tapSoon "AcceptButton"
clock "2026-03-09T08:00:00"
dismiss()
check(coins() == before + 10 and #dialogs() == 0)

-- One level too early, there is only a locked button in the style of the season.
comeBack(21, {date = "2026-10-12T10:00:00"})
dismiss()
check(visible "TradeButton/Locked" and not visible "MarathonButton")
if long() then picture "teaser.png" end
