using QTK;

/// <summary>For pictures drawn for 640 × 1136 that must leave no gap on stages of any shape.</summary>
public static class StageCover
{
    /// <summary>Enlarges a picture as far as the stage is wider or higher than the design.</summary>
    public static void Fit(Component picture)
    {
        float stage = MathF.Max(Screen.Width / Canvas.DesignSize.X, Screen.Height / Canvas.DesignSize.Y);
        float scale = MathF.Max(stage / Canvas.ScaleFactor, Canvas.ScaleFactor / stage);
        picture.Transform.LocalScale(scale, scale, 1);
    }
}
