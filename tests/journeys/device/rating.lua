-- When the player is asked for a rating, and what each answer leads to.
require "way/veteran"

local store = "https://store.example/cove"
local new, old = "RateAppDialogControllerV2", "RateAppDialogController"

-- Goes into the level. Returns whether the question appears.
local function isAsked(dialog, date)
    if date then
        comeAgain(date)
    end
    dismiss()
    tapSoon "PlayButton"
    for _ = 1, 12 do
        run(0.25)
        local front = dialogs()[#dialogs()]
        if front == dialog then
            run(1)
            return true
        end
        if front then back() end
    end
    return false
end

local function answer(button)
    tap(button)
    run(1.5)
    check(not visible(new) and not visible(old))
end

local function configure(config)
    remote("rate_us_native_dialog_config", {version = "9.0", config = config})
    run(0.5)
end

-- A level that begins with a tip does not ask, so this player has seen all tips.
local function playerAt(levels, link)
    local saved = {_IsRouletteTutorialShown = 1, _IsGameElementTutorialShown_Roulette_en = 1}
    for _, tip in ipairs{"StarWord", "RedStar", "Octopus", "TwoFishes", "CustomEvent", "KnowledgeEvent"} do
        saved["_IsTutorialShown_" .. tip .. "_en"] = 1
    end
    comeBack(levels, {settings = {StoreLink = link}, saved = saved})
end

playerAt(35, "")
check(not isAsked(new), "asked without a store")
playerAt(34, store)
check(not isAsked(new), "asked before level 36")
playerAt(35, store)
online(false)
run(1)
check(not isAsked(new), "asked without a connection")
online(true)

-- The back key counts as an answer, as the close button does.
check(isAsked(new, "2026-03-02T11:00:00"))
back()
run(1)
check(not isAsked(new, "2026-04-01T10:55:00"))
check(isAsked(new, "2026-04-01T11:05:00"))
check(reports("shown_rate_us_dialog_shown")[1].count == 2)
answer "LaterButton"
check(not isAsked(new, "2026-04-15T10:55:00"))
check(isAsked(new, "2026-04-15T11:15:00"))
tap "Star5"
answer "RateButton"
local click = reports("new_rate_us_dialog_click")[1]
check(click.close_type == "agree" and click.stars == true and opened()[1] == store)
check(reports("new_rate_us_native_status")[1].status == true)
check(not isAsked(new, "2027-04-15T12:00:00"))

-- If a document does not say how long an answer counts, the built-in days apply. A newer document also changes this for
-- the last answer.
playerAt(10, store)
configure{unlocked_show = 5}
check(isAsked(new))
answer(new .. "/CloseButton")
check(saved "_RateAppCooldowDays" == 30)
remote("rate_us_native_dialog_config", {version = "9.1", config = {unlocked_show = 5, cooldowns = {Cross = 1}}})
run(0.5)
check(saved "_RateAppCooldowDays" == 1)

-- Only the store itself asks. On this system its page opens instead, once an hour.
playerAt(10, store)
configure{unlocked_show = 5, only_native = true, native_cooldown = 60}
check(not isAsked(new) and #opened() == 1 and reports("shown_rate_us_dialog_shown")[1].dialog_type == "native")
check(not isAsked(new, "2026-03-02T10:50:00") and #opened() == 1)
check(not isAsked(new, "2026-03-02T11:10:00") and #opened() == 2)

-- The older question.
playerAt(10, store)
remote("rate_us_dialog_shown_native", false)
run(0.5)
check(isAsked(old))
answer "LaterButton"
check(not isAsked(old, "2026-03-03T09:00:00"))
check(isAsked(old, "2026-03-03T11:00:00"))
back()
run(1)
check(not isAsked(old, "2026-03-03T12:00:00"))
check(isAsked(old, "2026-03-10T12:00:00"))
answer "RateButton"
check(opened()[1] == store and not isAsked(old, "2027-03-03T11:00:00"))
