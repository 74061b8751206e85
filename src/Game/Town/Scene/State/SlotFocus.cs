using QTK;

/// <summary>Draws the player's eye to a slot: the camera goes there, and it glints or bounces.</summary>
public static class SlotFocus
{
    /// <summary>As a camera size: the zoom stays.</summary>
    public const float KeepZoom = -1;

    const float QuickSeconds = 0.15f;
    const float UnitsPerSecond = 10;
    const float MiddleSeconds = 0.6f;
    /// <summary>More than the town allows, which is as far out as it goes.</summary>
    const float FurthestZoom = 2;
    /// <summary>Slots that lie no further apart then fit into the picture.</summary>
    const float InSight = 5.2f;

    extension(TownSlotManager slots)
    {
        /// <summary>Nothing happens, and nobody is called, during a story (but for its curtain) or for a slot that is not shown.</summary>
        public void FocusToSlotById(int slotId, Action finsh, bool quick, bool isCurtain)
        {
            if (QZStoryManager.Instance.isStorying && !isCurtain || slots.GetSlotMonoDataBySlotID(slotId) is not { } slot)
                return;
            var point = slot.ConverLocalToWold_Camera();
            var from = TownCamera.Current?.Transform.Position ?? point;
            float seconds = quick ? QuickSeconds : Vector2.Distance(from.AsVector2(), point.AsVector2()) / UnitsPerSecond;
            slots.FocusToPosition(point, seconds, null, finsh, KeepZoom, Ease.OutCirc);
        }

        /// <summary>Goes so far out that slots near each other are all in sight, or else to the first one named.</summary>
        public void FocusToSlots(int slotId, IEnumerable<int> together, Action finsh)
        {
            var points = together.Select(slots.GetSlotFocusPos).ToList();
            var low = points.Aggregate(Vector3.Min);
            var high = points.Aggregate(Vector3.Max);
            if (points.Count == 1 || high.X - low.X > InSight || high.Y - low.Y > InSight)
                slots.FocusToSlotById(slotId, finsh, false, false);
            else
                slots.FocusToMiddle(low, high, finsh);
        }

        /// <summary>Goes as far out as the town allows, and between two points.</summary>
        public void FocusToMiddle(Vector3 low, Vector3 high, Action finsh)
            => slots.FocusToPosition((low + high) / 2, MiddleSeconds, null, finsh, FurthestZoom, Ease.OutCirc);

        public void FocusToTarget(Transform target, float time, Action finsh, float _cameraSize, Ease ease)
        {
            if (target.Exists())
                slots.FocusToPosition(target.Position, time, null, finsh, _cameraSize, ease);
        }

        /// <summary>The town can't be dragged on the way.</summary>
        public void FocusToPosition(Vector3 pos, float time, AnimationCurve curve, Action finsh, float _cameraSize, Ease ease)
        {
            if (TownCamera.Current is not { } camera)
            {
                finsh?.Invoke();
                return;
            }
            object way = new();
            camera.HoldTouches(way);
            bool zooms = _cameraSize != KeepZoom;
            camera.MoveCamera(pos.AsVector2(), zooms ? _cameraSize : camera.GetCameraScale(), time, ease, curve, () =>
            {
                camera.ReleaseTouches(way);
                finsh?.Invoke();
            }, zooms);
        }

        /// <summary>The story's camera, for a move of one's own: the town can't be dragged until that is allowed again.</summary>
        public StoryCamera GetTownCamera(out float cScal)
        {
            cScal = TownCamera.Current?.GetCameraScale() ?? 1;
            TownCamera.Current?.SetTouchVisible(false);
            return QZStoryManager.Instance.m_storyCamera;
        }

        public Vector3 GetSlotFocusPos(int slotId) => slots.GetSlotMonoDataBySlotID(slotId)?.ConverLocalToWold_Camera() ?? Vector3.Zero;

        /// <summary>Lets all parts of a slot bounce, and says when the preview is over.</summary>
        public void PlaySlotScalAnim(int slotId)
        {
            if (StoryDataManager.Instance.GetSlotById(slotId) is { clickEffect: not 0 } && TouchOf(slots, slotId) is { } touch
                && touch.GameObject.GetComponentsInChildren<PolygonArea>() is { Count: > 0 } parts)
                touch.PlayAllScalAnim([.. parts]);
            else
                EventManager.Instance.DispatchEvent(CustomEvent.EventTypeVal.COSPLAY_PREVIEW_OVER, null);
        }

        public void PlayStopGlinting(int slotId, bool play)
        {
            if (TouchOf(slots, slotId) is not { } touch)
                return;
            touch.PlayStopGlinting(play);
            slots.stopGlintingAction = play ? () => slots.PlayStopGlinting(slotId, false) : null;
        }

        /// <summary>All glint in step: they share a material, which the first one moves.</summary>
        public void PlayAllGlinting(int[] slotIds)
        {
            for (int i = 0; i < slotIds.Length; i++)
                TouchOf(slots, slotIds[i])?.PlayAllGlinting(i == 0);
        }

        public void StopSlotGlinting()
        {
            var stop = slots.stopGlintingAction;
            slots.stopGlintingAction = null;
            stop?.Invoke();
        }
    }

    static SlotTouchMono TouchOf(TownSlotManager slots, int slotId) => slots.GetSlotTransformBySlotID(slotId)?.GetComponentInChildren<SlotTouchMono>(true);
}
