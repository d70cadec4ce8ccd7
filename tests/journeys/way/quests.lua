-- A player who knows the quests.
require "way/veteran"

-- The daily quests are unlocked, and the tips have been seen. The first argument names the daily quests, so that they
-- are not random.
function quester(daily, options)
    options = options or {}
    local saved = {
        _IsQuestsUnlocked = 1, _IsDailyQuestsUnlocked = 1, _QuestsDialogTutorialShown = 1,
        _IsUseCheatedQuests = 1, _QuestsOnNextDayByCheating = '["' .. table.concat(daily, '","') .. '"]',
    }
    for key, value in pairs(options.saved or {}) do saved[key] = value end
    options.saved = saved
    comeBack(options.levels or 11, options)
    dismiss()
end

-- Comes back with these states (1: the reward waits, 2: complete, 3: failed), counts and steps.
function standAt(states, counts, steps)
    for key, values in pairs{_QuestsStatus = states, _QuestsProgress = counts or {}, _QuestsSteps = steps or {}} do
        local entries = {}
        for id, value in pairs(values) do entries[#entries + 1] = '{"k":"' .. id .. '","v":' .. value .. "}" end
        save(key, '{"_":[' .. table.concat(entries, ",") .. "]}")
    end
    restart()
    awaitMenu()
    dismiss()
end

function openQuests()
    tapSoon "QuestsButton"
    run(1.2)
end

function stands(id, state, step, progress)
    local is = quest(id)
    check(is.state == state and is.step == (step or is.step) and is.progress == (progress or is.progress),
        id .. ": " .. is.state .. " " .. is.step .. " " .. is.progress)
end
